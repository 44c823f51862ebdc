/*
 * A round touch target. `mapInto` replaces `pos`, while `origin` is a vector of its own and keeps
 * the place given at first.
 */
import type { Graphics } from '../../engine/components/Graphics';
import { type PointLike, Size, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import type { GuideShape } from './GuideShape';

export class GuideCircle implements GuideShape {
  valid = true;
  pos: Vec2;
  private readonly origin: Vec2;

  constructor(
    { x, y }: PointLike,
    readonly radius = 50,
  ) {
    this.pos = new Vec2(x, y);
    this.origin = new Vec2(x, y);
  }

  get center(): Vec2 {
    return this.pos;
  }

  get size(): Size {
    return new Size(2 * this.radius, 2 * this.radius);
  }

  /**
   * A point exactly on the edge counts as inside.
   */
  touchIn(point: PointLike): boolean {
    return this.pos.distance(point) <= this.radius;
  }

  /**
   * Starts from the current `pos`, so a second call would map a place that is already mapped. The
   * radius ignores any scale of the node.
   */
  mapInto(node: Node, offset: PointLike = new Vec2()): void {
    this.pos = node.toWorld(this.pos).add(offset);
  }

  getOrigin(): Vec2 {
    return this.origin;
  }

  debug(graphics: Graphics): void {
    graphics.clear();
    graphics.circle(this.pos.x, this.pos.y, this.radius);
    graphics.stroke();
  }
}
