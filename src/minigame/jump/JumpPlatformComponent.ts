import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { type PointLike, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { JumpPlatformKind } from './jumpRules';
import { playEffect } from './playEffect';

/** From the middle of the surface to its left or right end, and to the nearer or farther one. */
const ROUND = { x: 96, y: 56 };
const SQUARE = { x: 112, y: 65 };
/** The first type of each three is square. */
const isSquare = (type: number) => type % 3 === 0;

/** So near to the middle, on both axes, a landing is the best one. */
const CENTRE = 10;

/** How low a platform is pressed, and how much of its height it loses a second. */
const LOWEST = 0.8;
const SQUASH = 1 / 6;

/** A stone of the jumping game. Its node stands in the middle of the surface. */
@RegisterClass('JumpPlatformComponent')
export class JumpPlatformComponent extends BaseComponent {
  /** Stands on its lower edge. */
  @field face!: Node;
  @field picture!: GameSprite;
  @field sign!: Label;
  type = 0;
  kind = JumpPlatformKind.normal;

  show(type: number, kind: JumpPlatformKind, factor = 1): void {
    this.type = type;
    this.kind = kind;
    this.picture.source = ResPath.uiPath(`jump/stepping_stone_${isSquare(type) ? 'square' : 'round'}_${type}`);
    this.sign.string = {
      [JumpPlatformKind.normal]: '',
      [JumpPlatformKind.mul]: `×${factor}`,
      [JumpPlatformKind.move]: '滑',
    }[kind];
    this.face.setScale(1);
  }

  /** From above to its place. */
  drop(dust: SpinePlayer, onLanded: () => void): void {
    const { x, y } = this.node;
    dust.node.setPosition(x, y + this.face.y);
    this.node.y = y + 100;
    tween(this.node)
      .to(0.2, { y: y - 10 })
      .call(() => playEffect(dust))
      .to(0.05, { y: y + 10 })
      .to(0.05, { y: y - 3 })
      .to(0.03, { y })
      .call(onLanded)
      .start();
  }

  get place(): Vec2 {
    return new Vec2(this.node.x, this.node.y);
  }

  contains(point: PointLike): boolean {
    const [x, y] = this.distanceTo(point);
    if (isSquare(this.type)) return x / SQUARE.x + y / SQUARE.y < 1;
    return (x / ROUND.x) ** 2 + (y / ROUND.y) ** 2 <= 1;
  }

  isCentre(point: PointLike): boolean {
    return this.distanceTo(point).every(distance => distance < CENTRE);
  }

  private distanceTo({ x, y }: PointLike): [x: number, y: number] {
    return [Math.abs(x - this.node.x), Math.abs(y - this.node.y)];
  }

  /** Gives how far the surface lies below its place. */
  squash(dt: number): number {
    const { face } = this;
    face.scaleY = Math.max(LOWEST, face.scaleY - SQUASH * dt);
    return face.height * (1 - face.scaleY);
  }

  springBack(): void {
    const lost = 1 - this.face.scaleY;
    tween(this.face)
      .to(lost / 5, { scaleY: 1 + lost / 2 })
      .to(lost / 8, { scaleY: 1 - lost / 5 })
      .to(lost / 10, { scaleY: 1 })
      .start();
  }

  override onDisable(): void {
    super.onDisable();
    for (const node of [this.node, this.face]) stopTweens(node);
  }
}
