import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { MathUtil } from '../../../core/math/MathUtil';
import { field } from '../../../engine/fields';
import { Vec2 } from '../../../engine/math';
import type { Node } from '../../../engine/Node';

/** Dots along the way that a shot will take, with their shadows on the ground. */
@RegisterClass('ShootAimLine')
export class ShootAimLine extends BaseComponent {
  /** Of each as many dots as the longest line needs. */
  @field n_line!: Node;
  @field shadow!: Node;

  /** `height` is that of the ball at the end; only this share of the curve is drawn. */
  drawCurve(start: Vec2, control: Vec2, end: Vec2, height: number, share: number): void {
    const dots = this.n_line.children;
    const total = Math.max(1, Math.floor(start.distance(end) / (2 * dots[0]!.height)));
    const count = Math.floor(share * total);
    dots.forEach((dot, i) => {
      const shadow = this.shadow.children[i]!;
      dot.active = shadow.active = i < count;
      if (i >= count) return;
      const way = (i + 0.5) / total;
      const place = MathUtil.bezier2(start, control, end, way);
      dot.position = place;
      shadow.position = place.sub(new Vec2(0, way * height));
    });
  }

  showRoot(): void {
    this.n_line.opacity = this.shadow.opacity = 255;
  }

  hide(): void {
    this.n_line.opacity = this.shadow.opacity = 0;
  }
}
