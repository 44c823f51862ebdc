import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { CardPrize } from './cardFlip';

/** A card, face down until its prize is known. */
@RegisterClass('FlipCard')
export class FlipCard extends BaseComponent {
  @field back!: GameSprite;
  @field front!: Node;
  @field icon!: ItemIcon;
  @field scoreLb!: GameLabel;
  /** Around the big prize. */
  @field glow!: Node;
  /** Of the board, from its own place. */
  middle!: PointLike;

  show(prize: CardPrize | undefined, back: string): void {
    const [, [[kind = 0, code = 0, num = 0] = []] = [[]], score = 0, , isBig] = prize ?? [];
    this.back.source = ResPath.commonPath(back);
    this.back.node.active = !prize;
    this.front.active = prize !== undefined;
    this.icon.data = kind ? { kind, code, num } : undefined;
    this.scoreLb.string = `积分+${score}`;
    this.glow.active = Boolean(isBig);
  }

  /** `show` comes in the middle, when nothing is seen of the card. */
  turn(seconds: number, show: () => void, onEnd: () => void): void {
    tween(this.node).to(seconds, { scaleX: 0 }).call(show).to(seconds, { scaleX: 1 }).call(onEnd).start();
  }

  /** To the middle of the board and back. */
  shuffle(show: () => void, onEnd: () => void): void {
    const { x, y } = this.middle;
    tween(this.node).delay(0.1).to(0.4, { x, y }).call(show).delay(0.2).to(0.4, { x: 0, y: 0 }).call(onEnd).start();
  }

  rest(): void {
    stopTweens(this.node);
    this.node.scaleX = 1;
    this.node.setPosition(0, 0);
  }
}
