import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Graphics } from '../../../engine/components/Graphics';
import { type PointLike, Rect, Vec2 } from '../../../engine/math';

/** An ellipse on the ground, of which the lower half counts. */
@RegisterClass('EllipseHitArea')
export class EllipseHitArea extends BaseComponent {
  private rect = new Rect();

  override get requires() {
    return [Graphics];
  }

  /** Around the node. `a` is half its width, `b` half its height. */
  setEllipse(a: number, b: number): void {
    const { node } = this;
    const shape = this.getComponent(Graphics)!;
    node.width = 2 * a;
    node.height = b;
    node.zIndex = 10;
    shape.clear();
    shape.ellipse(0, 0, a, b);
    shape.fill();
    this.rect = new Rect(node.x - a, node.y - b, 2 * a, b);
  }

  /** Places are those of the node's parent. */
  isIn(place: PointLike): boolean {
    const { node, rect } = this;
    const [a, b] = [rect.width / 2, rect.height];
    const [dx, dy] = [place.x - node.x, place.y - node.y];
    return rect.contains(place) && b * b * dx * dx + a * a * dy * dy <= a * a * b * b;
  }

  /** The place itself, or the nearest one inside as seen from the middle; beside the upper half, one on the middle line. */
  hold(place: PointLike): PointLike {
    const { node, rect } = this;
    if (this.isIn(place)) return place;
    if (place.y >= node.y) return { x: Math.min(Math.max(place.x, rect.x), rect.right), y: node.y };
    const way = new Vec2(place.x - node.x, place.y - node.y);
    return way.mul(1 / Math.hypot(way.x / (rect.width / 2), way.y / rect.height)).add(node);
  }
}
