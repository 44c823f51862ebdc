import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { RoleModule } from '../../player/RoleModule';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { GuildWarPhase, LaneName, type LaneType, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { RoutePopupArgs } from '../windowArgs';

/** How many of the own guild stand on each lane, as long as they can be moved. */
export class LaneButtonPanel extends NodePanel {
  private readonly buttons = lanes.map(lane => this.c(`lane_${LaneName[lane]}`, ScaleButton));
  private readonly counts = lanes.map(lane => this.c(`laneCount_${LaneName[lane]}`, GameLabel));
  private readonly ownMarks = lanes.map(lane => this.g(`ownLane_${LaneName[lane]}`));

  protected override onShow(): void {
    for (const [i, lane] of lanes.entries()) this.listen(this.buttons[i]!, TouchEventType.Click, () => openLane(lane));
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.SelfChanged, () => this.refresh());
  }

  override refresh(): void {
    this.root!.active = GuildWarModule.Ins.currentPhase()?.status === GuildWarPhase.Adjust;
    const own = lanes.find(hasPlayer);
    for (const [i, lane] of lanes.entries()) {
      this.counts[i]!.string = `${unitsOn(lane).length}人`;
      this.ownMarks[i]!.active = lane === own;
    }
  }
}

const unitsOn = (lane: LaneType) => GuildWarModule.Ins.getRoute(lane)?.units ?? [];
const hasPlayer = (lane: LaneType) => unitsOn(lane).some(({ role }) => role?.roleId === RoleModule.Ins.info?.roleId);

function openLane(lane: LaneType): void {
  const route = GuildWarModule.Ins.getRoute(lane);
  const args: RoutePopupArgs | undefined = route && { route };
  if (args) UIMgr.Ins.open('GuildWarRoutePopup', ViewLayerType.Window, args);
  else toast.show('暂无路线信息');
}
