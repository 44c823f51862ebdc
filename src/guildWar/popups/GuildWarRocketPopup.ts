import { RegisterClass } from '../../core/base/RegisterClass';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { GuildViewBase } from '../../guild/GuildViewBase';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { LaneName, LanePoints, type LaneType, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import { GuildWarProxy } from '../GuildWarProxy';
import { sampleWar } from '../sampleWar';
import type { RocketPopupArgs } from '../windowArgs';
import { laneTexts } from './laneTexts';

/** From a tower's foot up to the arrow's place. */
const ABOVE = 143;
/** The arrows fall from there, and then bob. */
const DROP = 200;
const BOB = 15;

/** An officer chooses the lane over which the guild's rocket rises. What it shows comes to all members. */
@RegisterClass('GuildWarRocketPopup')
export class GuildWarRocketPopup extends GuildViewBase<RocketPopupArgs> {
  private readonly arrows = lanes.map(lane => this.g(`arrow_${LaneName[lane]}`));
  private readonly targets = lanes.map(lane => this.g(`target_${LaneName[lane]}`));
  private readonly launch = this.c('launch', SpinePlayer);

  override onOpen({ lanePositions }: RocketPopupArgs): void {
    this.launch.node.active = false;
    for (const [i, place] of lanePositions.entries()) {
      const { x, y } = this.root!.toLocal(place);
      this.targets[i]!.setPosition(x, y + ABOVE);
      dropIn(this.arrows[i]!, { x, y: y + ABOVE });
    }
  }

  protected override onShow(): void {
    this.listen(this.root!, 'touch-end', this.close);
    for (const [i, lane] of lanes.entries()) this.listen(this.targets[i]!, 'touch-end', () => this.ask(lane));
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.RocketChanged, this.onRocket);
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.PhaseChanged, () => this.close(true));
    this.untilHidden(() => {
      for (const arrow of this.arrows) stopTweens(arrow);
      this.launch.setCompletionListener(undefined);
      GuildWarModule.Ins.rocketPending = false;
    });
  }

  private ask(lane: LaneType): void {
    whenConfirmed({ message: `确定发射火箭，侦查敌方${laneTexts[lane]}？`, modal: true }, () => {
      if (!this.isShown) return; // somebody else was quicker, or it is too late
      GuildWarModule.Ins.rocketPending = true;
      GuildWarProxy.Ins.useRocket({ index: lane });
    });
  }

  /** It rises as soon as it has seen a lane: the war's data also comes anew for other reasons. */
  private onRocket(): void {
    const seen = GuildWarModule.Ins.zmInfo?.route?.[0];
    if (!seen || !GuildWarModule.Ins.rocketPending) return;
    this.launch.node.position = this.targets[lanes.indexOf(seen.index)]!.position;
    this.launch.node.active = true;
    this.launch.playOnce('idle', () => this.close(true));
  }
}

function dropIn(arrow: Node, { x, y }: PointLike): void {
  const bob = () =>
    tween(arrow)
      .to(0.5, { y: y + BOB })
      .to(0.5, { y })
      .repeatForever()
      .start();
  stopTweens(arrow);
  arrow.setPosition(x, y + DROP);
  tween(arrow).to(0.4, { y }, { easing: 'backOut' }).call(bob).start();
}

sampleArgs(GuildWarRocketPopup, () => {
  sampleWar();
  return {
    /** Where they are when it opens: the screen may have turned. */
    get lanePositions() {
      return lanes.map(lane => UIMgr.Ins.root!.toWorld(LanePoints[lane][1]));
    },
  };
});
