/*
 * A rectangular touch target, built from its middle but kept as a corner with width and height.
 * Mapping moves the corner, while `origin` still holds the first middle.
 */
import type { Graphics } from '../../engine/components/Graphics';
import { type PointLike, Rect, Size, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import type { GuideShape } from './GuideShape';

/** Around the given middle. */
export class GuideRect implements GuideShape {
  valid = true;
  readonly rect: Rect;
  private readonly origin: Vec2;

  constructor({ x, y }: PointLike, width: number, height: number) {
    this.origin = new Vec2(x, y);
    // A middle of (10, 20) with a size of 40 by 60 gives the corner (-10, -10).
    this.rect = new Rect(x - width / 2, y - height / 2, width, height);
  }

  get center(): Vec2 {
    return this.rect.center;
  }

  get size(): Size {
    return new Size(this.rect.width, this.rect.height);
  }

  touchIn(point: PointLike): boolean {
    return this.rect.contains(point);
  }

  mapInto(node: Node, offset: PointLike = new Vec2()): void {
    // `rect` serves as a point here, namely its corner. Width and height stay, whatever the node's
    // scale, and a second call would map the corner once more.
    const { x, y } = node.toWorld(this.rect).add(offset);
    Object.assign(this.rect, { x, y });
  }

  getOrigin(): Vec2 {
    return this.origin;
  }

  debug(graphics: Graphics): void {
    const { x, y, width, height } = this.rect;
    graphics.clear();
    graphics.rect(x, y, width, height);
    graphics.stroke();
  }
}
