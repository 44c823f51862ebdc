import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { GameSprite } from '../../ui/widgets/GameSprite';

/** Units a second. */
const FALL_SPEED = 800;
/** Over the board, where who is thrown at stands. */
export const TARGET = { x: 0, y: 780 } as const;
const GREY = new Color(160, 160, 160);

/** A piece of the match puzzle. */
@RegisterClass('TileMatchPiece')
export class TileMatchPiece extends BaseComponent {
  @field icon!: GameSprite;
  /** Shines behind those that fly. */
  @field light!: Node;
  /** In front of the board and beyond its edge. */
  @field sky!: Node;
  kind = 0;
  /** It lies in its cell. */
  isResting = false;

  show(kind: number, picture: string): void {
    this.kind = kind;
    this.isResting = this.isGrey = this.light.active = false;
    this.icon.source = picture;
    this.icon.node.setScale(1);
    this.node.setScale(1);
    this.node.angle = 0;
  }

  /** While the board waits for others. */
  set isGrey(isGrey: boolean) {
    this.icon.node.color = isGrey ? GREY : Color.WHITE;
  }

  fallTo({ x, y }: PointLike, onLanded: () => void): void {
    const distance = this.node.y - y;
    if (!distance) return;
    this.isResting = false;
    stopTweens(this.node);
    this.node.setScale(1);
    tween(this.node)
      .to(distance / FALL_SPEED, { x, y }, { easing: 'cubicIn' })
      .call(() => this.land(onLanded))
      .start();
  }

  private land(onLanded: () => void): void {
    this.isResting = true;
    tween(this.icon.node)
      .to(0.1, { scaleX: 1.2, scaleY: 0.8 }, { easing: 'cubicOut' })
      .to(0.07, { scaleX: 1, scaleY: 1 }, { easing: 'cubicIn' })
      .start();
    onLanded();
  }

  press(isDown: boolean): void {
    const [from, to] = isDown ? [1, 0.8] : [0.8, 1];
    stopTweens(this.node);
    this.node.setScale(from);
    tween(this.node)
      .to(0.2, { scale: to }, { easing: isDown ? 'elasticOut' : 'backOut' })
      .start();
  }

  /** At who stands above the board. */
  flyAway(onGone = (): void => {}): void {
    const { node, light, sky } = this;
    sky.addChild(node);
    this.isResting = false;
    light.active = true;
    tween(node)
      .to(0.15, { scale: 1.2 }, { easing: 'circOut' })
      .to(0.15, { scale: 0.8 }, { easing: 'backIn' })
      .delay(0.1)
      .to(0.2, { angle: 360, scale: 2 }, { easing: 'circOut' })
      .to(0.2, { ...TARGET, scale: 0.8 })
      .call(onGone)
      .start();
  }

  override onDisable(): void {
    super.onDisable();
    for (const node of [this.node, this.icon.node]) stopTweens(node);
  }
}
