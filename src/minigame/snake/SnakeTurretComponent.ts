import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { Vec2 } from '../../engine/math';
import type { GameSprite } from '../../ui/widgets/GameSprite';

const RANGE = 500;
/** From the middle to the end of the barrel. */
const BARREL = 60;

/** Shoots at the snake's head when it comes near. */
@RegisterClass('SnakeTurretComponent')
export class SnakeTurretComponent extends BaseComponent {
  @field base!: GameSprite;
  @field barrel!: GameSprite;
  private reload = 0;
  private waited = 0;

  /** With so many seconds from shot to shot. */
  arm(reload: number): void {
    this.reload = reload;
    this.waited = 0;
  }

  /** Gives from where a shell flies, when it shoots. */
  aim(dt: number, head: Vec2): Vec2 | undefined {
    this.waited += dt;
    const place = new Vec2(this.node.x, this.node.y);
    const way = head.sub(place);
    if (way.length >= RANGE) return undefined;
    this.barrel.node.angle = way.angle;
    if (this.waited <= this.reload) return undefined;
    this.waited = 0;
    return place.add(way.normalize().mul(BARREL));
  }
}
