import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { MathHelper } from '../../../core/math/MathHelper';
import { field } from '../../../engine/fields';

/** Moves its node in circles around the place where it stood. */
@RegisterClass('OrbitMotion')
export class OrbitMotion extends BaseComponent {
  /** Degrees a second. */
  @field Speed = 5;
  @field Radius = 20;
  private centre = { x: 0, y: 0 };
  private angle = 0;

  override onLoad(): void {
    super.onLoad();
    this.centre = this.node.position;
  }

  override update(dt: number): void {
    this.angle += dt * this.Speed;
    const angle = MathHelper.degToRad(this.angle);
    const { x, y } = this.centre;
    this.node.setPosition(x + this.Radius * Math.cos(angle), y + this.Radius * Math.sin(angle));
  }
}
