/*
 * Shows how many double rewards and discounts are left, and flies the picture of new luck to its
 * goal. While isAwaited is set, show leaves the old counts standing; the owner sets it, and rest
 * clears it.
 */
import type { PointLike } from '../../../engine/math';
import { stopTweens, tween } from '../../../engine/tween';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { type ChapterConfig, type ChapterData, LuckyEffectKind, luckyRate, timesLeft } from './chapters';

/** How often the player's luck still helps. New luck flies there. */
export class ChapterLuck extends NodePanel {
  private readonly doubleIcon = this.g('doubleIcon');
  private readonly doubleText = this.c('doubleText', GameLabel);
  private readonly discountIcon = this.g('discountIcon');
  private readonly discountText = this.c('discountText', GameLabel);
  private readonly flying = this.c('flying', GameSprite);
  /** It counts when it has landed. */
  isAwaited = false;

  show(config: ChapterConfig, data: ChapterData): void {
    if (this.isAwaited) return;
    this.doubleText.string = `双倍奖励 ${timesLeft(data, LuckyEffectKind.Double)}次`;
    // The rate is divided by 100 for the text: 800 would read as 8折.
    this.discountText.string = `${luckyRate(config) / 100}折购买 ${timesLeft(data, LuckyEffectKind.Discount)}次`;
  }

  /** From there on the screen. Things to walk on with go to the others, above the window. */
  fly(effect: LuckyEffectKind | undefined, picture: string, from: PointLike, onLanded: () => void): void {
    const root = this.root!;
    const { node } = this.flying;
    // Start and goals are all brought into the root's coordinates, so that they fit together.
    const start = root.toLocal(from);
    // A free item flies to 50 inside the root's upper left corner, counted from the middle: with a
    // width of 720, x is 50 - 360 = -310.
    const goals = {
      [LuckyEffectKind.Double]: root.toLocal(this.doubleIcon.toWorld()),
      [LuckyEffectKind.FreeItem]: { x: 50 - root.width / 2, y: root.height / 2 - 50 },
      [LuckyEffectKind.Discount]: root.toLocal(this.discountIcon.toWorld()),
    };
    // Without an effect the goal is the start, so the picture stays put, but onLanded still
    // follows at the end of the tween.
    const { x, y } = effect ? goals[effect] : start;
    this.flying.source = picture;
    node.active = true;
    node.setPosition(start.x, start.y);
    tween(node).to(0.7, { x, y }).call(onLanded).start();
  }

  rest(): void {
    this.isAwaited = false;
    stopTweens(this.flying.node);
    this.flying.node.active = false;
  }
}
