import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';

/** A strip is as wide as half of the way, so that two of them always fill the view. */
export const STRIP = 700;

/** A strip of scenery that passes by from left to right, and comes again. */
@RegisterClass('ScrollingBgComponent')
export class ScrollingBgComponent extends BaseComponent {
  private speed = 0;

  /** Units per second. */
  startScroll(speed: number): void {
    this.speed = speed;
  }

  /** What it has gone too far it keeps, or a gap would open between the strips. */
  override update(dt: number): void {
    super.update(dt);
    this.node.x += this.speed * dt;
    if (this.node.x >= STRIP) this.node.x -= 2 * STRIP;
  }

  override onDisable(): void {
    super.onDisable();
    this.speed = 0;
  }
}
