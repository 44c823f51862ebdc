import { BaseComponent } from '../../../../core/base/BaseComponent';
import { RegisterClass } from '../../../../core/base/RegisterClass';
import { field } from '../../../../engine/fields';
import type { PointLike, Vec2 } from '../../../../engine/math';

/** Only touches inside a shape hit the node. */
@RegisterClass('PolygonHitComponent')
export class PolygonHitComponent extends BaseComponent {
  /** The corners, from the node's middle. Without any, nothing hits. */
  @field points: Vec2[] = [];

  override onLoad(): void {
    super.onLoad();
    const { node } = this;
    node.hitTest = worldPoint => {
      const { x, y } = node.toLocalCorner(worldPoint);
      return isInside({ x: x - node.width / 2, y: y - node.height / 2 }, this.points);
    };
  }
}

/** A line to the right crosses the border an odd number of times. */
function isInside({ x, y }: PointLike, corners: readonly PointLike[]): boolean {
  let inside = false;
  corners.forEach((to, i) => {
    const from = corners.at(i - 1)!;
    if (from.y > y === to.y > y) return;
    if (x < from.x + ((y - from.y) / (to.y - from.y)) * (to.x - from.x)) inside = !inside;
  });
  return inside;
}
