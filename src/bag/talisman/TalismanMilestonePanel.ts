import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { wiggle } from '../../ui/common/display/wiggle';
import { NodePanel } from '../../ui/view/NodePanel';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TalismanMilestoneTable } from './TalismanMilestoneTable';
import { TalismanModule } from './TalismanModule';
import { TalismanProxy } from './TalismanProxy';

/** How far the talisman points are on the way to the next reward. */
@RegisterClass('TalismanMilestonePanel')
export class TalismanMilestonePanel extends NodePanel {
  /** Points arrive here. */
  readonly pointsIcon = this.g('pointsIcon');
  private readonly pointsBar = this.c('pointsBar', ProgressBarEx);
  private readonly needText = this.c('needText', ImageRichText);
  private readonly claimButton = this.c('claimButton', ColorBtn);
  /** Around the button, which moves itself when it is pressed. */
  private readonly claimBox = this.g('claimBox');
  private readonly readyEffect = this.g('readyEffect');
  private readonly fire = this.g('fire');
  private readonly absorbSpine = this.c('absorbSpine', SpinePlayer);

  protected override onInit(): void {
    this.absorbSpine.node.active = false;
  }

  protected override onShow(): void {
    this.listen(this.claimButton, TouchEventType.Click, this.claim);
    this.untilHidden(() => wiggle(this.claimBox, false));
  }

  /** Before the server has spoken of any, the first milestone counts. */
  private get milestone() {
    const row = TalismanModule.Ins.currentMilestone() ?? TalismanMilestoneTable.get(1);
    const price = row?.consume?.entites.first();
    return { have: price?.hasNum ?? 0, need: price?.num ?? 0, reward: row?.reward?.entites.first() };
  }

  override refresh(): void {
    const { have, need, reward } = this.milestone;
    const isReady = have >= need;
    this.pointsBar.init(have, need);
    this.needText.node.active = !isReady;
    this.needText.string = `还差<color=#ffd98a>${need - have}</c>积分可领取<color=#ffd98a>${reward?.name ?? ''}</c>`;
    this.claimButton.setIcon(reward?.icon ?? '');
    this.claimButton.isGrey = !isReady;
    this.claimButton.locked = !isReady;
    this.readyEffect.active = isReady;
    this.fire.active = isReady;
    wiggle(this.claimBox, isReady);
  }

  /** An orb with so many points has come. */
  collect(points: number): void {
    this.pointsBar.curValue += points;
    pulse(this.pointsIcon);
    this.absorbSpine.node.active = true;
    this.absorbSpine.playOnce('idle', () => {
      this.absorbSpine.node.active = false;
    });
  }

  private claim(): void {
    const { have, need } = this.milestone;
    if (have < need) toast.show('暂未激活');
    else TalismanProxy.Ins.claimMilestone();
  }
}

function pulse(node: Node): void {
  stopTweens(node);
  node.setScale(1);
  tween(node)
    .to(0.05, { scaleX: 1.2, scaleY: 1.2 }, { easing: 'circOut' })
    .to(0.06, { scaleX: 1, scaleY: 1 }, { easing: 'circIn' })
    .start();
}
