import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { configOf } from '../../core/tables/configOf';
import { GuildPosition } from '../../guild/GuildEnum';
import { GuildModule } from '../../guild/GuildModule';
import { GuildModuleEventType } from '../../guild/GuildModuleEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { approxCount } from '../approxCount';
import { GuildWarPhase, LaneName, LanePoints, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { RocketPopupArgs } from '../windowArgs';

const rockets = configOf('GuildWarRocketNum', 0);

/** The scouting rocket, for officers, and then what it has seen. The panel's middle is that of the map. */
export class RocketPanel extends NodePanel {
  private readonly seen = lanes.map(lane => this.g(`seen_${LaneName[lane]}`));
  private readonly counts = lanes.map(lane => this.c(`seenCount_${LaneName[lane]}`, GameLabel));
  private readonly rocketBtn = this.c('rocketBtn', ColorBtn);
  private readonly rocketsLeft = this.c('rocketsLeft', GameLabel);

  protected override onShow(): void {
    this.listen(this.rocketBtn, TouchEventType.Click, this.openRocket);
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.RocketChanged, () => this.refresh());
    this.listen(GuildModule.Ins, GuildModuleEventType.SelfChanged, () => this.refresh());
  }

  override refresh(): void {
    const { zmCount = 0, route = [] } = GuildWarModule.Ins.zmInfo ?? {};
    const { position = GuildPosition.None } = GuildModule.Ins.selfMember ?? {};
    this.root!.active = GuildWarModule.Ins.currentPhase()?.status === GuildWarPhase.Adjust;
    for (const [i, lane] of lanes.entries()) {
      const count = route.find(({ index }) => index === lane);
      this.seen[i]!.active = count !== undefined;
      if (count) this.counts[i]!.string = `大约${approxCount(count.num)}人`;
    }
    this.rocketBtn.node.active = !route.length && position > GuildPosition.Elder;
    this.rocketsLeft.string = `(${rockets() - zmCount}/${rockets()})`;
  }

  private openRocket(): void {
    const args: RocketPopupArgs = { lanePositions: lanes.map(lane => this.root!.toWorld(LanePoints[lane][1])) };
    UIMgr.Ins.open('GuildWarRocketPopup', ViewLayerType.Window, args);
  }
}
