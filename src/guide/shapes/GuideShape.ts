import type { Graphics } from '../../engine/components/Graphics';
import type { PointLike, Size, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';

/** Where the player may touch during a step. */
export interface GuideShape {
  /** Touches beside it are answered with a hint. */
  valid: boolean;
  readonly center: Vec2;
  readonly size: Size;
  touchIn(point: PointLike): boolean;
  /** Into that node's world, and further by `offset`. The size stays. */
  mapInto(node: Node, offset?: PointLike): void;
  /** The middle, as it was before any mapping. It tells whether the target has moved. */
  getOrigin(): Vec2;
  /** Shows it to developers. */
  debug(graphics: Graphics): void;
}
