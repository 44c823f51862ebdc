import { PickUtil, type PolygonCollider } from '../../core/math/PickUtil';
import { VecPool } from '../../core/pool/VecPool';

type Point = [x: number, y: number];

export enum SegmentShape {
  Rectangle = 0,
  TipAtStart = 1,
  TipAtEnd = 2,
}

/** Gives a line that the player draws a body. */
export class SegmentColliderUtil {
  /** Of a drawn line, in units; the chase game may set its own. */
  static lineWidth = 18;

  static buildSegment<C extends PolygonCollider>(collider: C, start: Point, end: Point, shape: SegmentShape): C {
    PickUtil.clearColliderPoints(collider);
    const way: Point = [end[0] - start[0], end[1] - start[1]];
    SegmentColliderUtil.normalize(way);
    const half = SegmentColliderUtil.lineWidth / 2;
    /** Beside a point: 1 to the right of the way, -1 to the left. */
    const beside = ([x, y]: Point, side: number): Point => [x + way[1] * half * side, y - way[0] * half * side];
    const corners: Record<SegmentShape, Point[]> = {
      [SegmentShape.Rectangle]: [beside(start, 1), beside(start, -1), beside(end, -1), beside(end, 1)],
      [SegmentShape.TipAtStart]: [start, beside(end, 1), beside(end, -1)],
      [SegmentShape.TipAtEnd]: [beside(start, 1), beside(start, -1), end],
    };
    collider.points = corners[shape].map(([x, y]) => VecPool.ins.getVec2(x, y));
    collider.apply();
    return collider;
  }

  /** In place. */
  static normalize(way: Point): void {
    const length = Math.hypot(...way);
    if (!length) return;
    way[0] /= length;
    way[1] /= length;
  }

  static appendPoint(points: Point[], point: Point): void {
    points.push(point);
  }
}
