import type { PointLike, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { VecPool } from '../pool/VecPool';
import { RandomUtil } from './RandomUtil';

/** A shape of its own for touches or collisions. */
export interface PolygonCollider {
  /** From the node's origin. */
  points: Vec2[];
  /** After the points have changed. */
  apply(): void;
}

/** What lies farther away is not picked. */
const REACH = 10000;

export class PickUtil {
  /** The first of the nearest, counted along the axes. */
  static nearest(node: Node, candidates: readonly Node[]): Node | undefined {
    let found: Node | undefined;
    let best = REACH;
    for (const candidate of candidates) {
      const distance = PickUtil.distance(node, [candidate.x, candidate.y]);
      if (distance >= best) continue;
      best = distance;
      found = candidate;
    }
    return found;
  }

  static random<T>(items: readonly T[]): T | undefined {
    return RandomUtil.pick(items) ?? undefined;
  }

  /** Along the axes. */
  static distance(from: PointLike, [x, y]: readonly [number, number]): number {
    return Math.abs(from.x - x) + Math.abs(from.y - y);
  }

  /** Degrees of a direction, 0 to 7. */
  static angleOf(direction: number): number {
    return direction * 45;
  }

  /** The points go back to their pool. */
  static clearColliderPoints(collider: PolygonCollider): void {
    for (const point of collider.points) VecPool.ins.Vec2 = point;
    collider.points = [];
    collider.apply();
  }
}
