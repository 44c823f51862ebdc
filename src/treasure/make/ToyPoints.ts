import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import type { PointLike } from '../../engine/math';
import { stopTweens, tween } from '../../engine/tween';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemCountIcon } from '../../ui/common/item/ItemCountIcon';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { ToyMakeModule } from './ToyMakeModule';
import { ToyMakeType } from './ToyMakeMsg';
import { ToyMakeProxy } from './ToyMakeProxy';

/** Seconds up, and down again. */
const BOB_TIME = 1;
const BOB_HEIGHT = 12;
/** Seconds in which a reward grows, and then flies. */
const FLY_TIME = 0.5;

/** How many points the player has from making treasures, and what they are good for. */
export class ToyPoints extends NodePanel {
  private readonly bar = this.c('pointsBar', ProgressBarEx);
  private readonly reward = this.c('pointsReward', ItemCountIcon);
  private readonly flying = this.c('pointsFlying', GameSprite);
  private readonly claimBtn = this.c('claimBtn', ColorBtn);
  private readonly advancedBtn = this.c('advancedPointsBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.claimBtn, TouchEventType.Click, () => claim(ToyMakeType.Normal));
    this.listen(this.advancedBtn, TouchEventType.Click, () => claim(ToyMakeType.Advanced));
    this.untilHidden(() => {
      stopTweens(this.flying.node);
      this.flying.node.active = false;
    });
  }

  override refresh(): void {
    const { points = 0 } = ToyMakeModule.Ins.getInfo(ToyMakeType.Normal) ?? {};
    const next = ToyMakeModule.Ins.nextReward(ToyMakeType.Normal);
    const { node } = this.reward;
    stopTweens(node);
    node.y = 0;
    node.active = next !== undefined;
    this.claimBtn.isGrey = true;
    if (!next) return;
    this.bar.maxValue = next.points;
    this.bar.curValue = points;
    const [kind = 0, code = 0, num] = next.reward?.[0] ?? [];
    this.reward.data = { kind, code, num };
    const isDue = points >= next.points;
    NodeUtil.setGrey(node, !isDue);
    this.claimBtn.isGrey = !isDue;
    if (isDue) tween(node).to(BOB_TIME, { y: BOB_HEIGHT }).to(BOB_TIME, { y: 0 }).repeatForever().start();
  }

  /** The reward that is shown goes to a place in the world. */
  fly(to: PointLike): void {
    const { node } = this.flying;
    this.flying.source = this.reward.icon.source;
    node.position = this.reward.node.position;
    node.setScale(0);
    node.active = true;
    tween(node)
      .to(FLY_TIME, { scale: 2 }, { easing: 'backOut' })
      .to(FLY_TIME, { ...node.parent!.toLocal(to), scale: 0.5 }, { easing: 'sineIn' })
      .call(() => {
        node.active = false;
      })
      .start();
  }
}

function claim(type: ToyMakeType): void {
  const next = ToyMakeModule.Ins.nextReward(type);
  const { points = 0 } = ToyMakeModule.Ins.getInfo(type) ?? {};
  if (!next) return;
  if (points >= next.points) ToyMakeProxy.Ins.claimPoints(type);
  else toast.show('积分不足');
}
