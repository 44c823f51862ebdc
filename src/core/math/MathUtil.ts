import { type PointLike, Vec2, Vec3 } from '../../engine/math';

type Point3 = PointLike & { z: number };

export class MathUtil {
  /** `min` wins when it lies above `max`. */
  static clamp(value: number, min: number, max: number): number {
    return Math.max(Math.min(value, max), min);
  }

  static isInteger(value: number): boolean {
    return Number.isInteger(value);
  }

  /** A point of the cubic curve, `t` from 0 to 1. */
  static bezier<P extends PointLike>(p0: P, p1: P, p2: P, p3: P, t: number): P extends Point3 ? Vec3 : Vec2 {
    const u = 1 - t;
    return blend([p0, p1, p2, p3], [u * u * u, 3 * t * u * u, 3 * t * t * u, t * t * t]);
  }

  /** A point of the quadratic curve. */
  static bezier2<P extends PointLike>(p0: P, p1: P, p2: P, t: number): P extends Point3 ? Vec3 : Vec2 {
    const u = 1 - t;
    return blend([p0, p1, p2], [u * u, 2 * t * u, t * t]);
  }

  /** Halves go up: -2.5 becomes -2. */
  static roundTo(value: number, decimals = 0): number {
    if (decimals <= 0) return Math.round(value);
    const unit = 10 ** decimals;
    return Math.round(value * unit) / unit;
  }

  /** Negative decimals cut whole digits: 1234 with -2 becomes 1200. */
  static floorTo(value: number, decimals = 0): number {
    const unit = 10 ** decimals;
    return Math.floor(value * unit) / unit;
  }

  /** The first `digits` digits of a positive number. Whole digits beyond them are lost: 123456 with 3 becomes 123. */
  static toSignificant(value: number, digits: number): number {
    const whole = Math.floor(Math.log10(value) + 1);
    if (whole > digits) return Math.floor(value / 10 ** (whole - digits));
    const unit = 10 ** (digits - whole);
    return Math.floor(value * unit) / unit;
  }

  static isPow2(value: number | null | undefined): boolean {
    return !!value && value > 0 && Number.isInteger(Math.log2(value));
  }

  static lerp(a: number, b: number, t: number): number {
    return a + t * (b - a);
  }

  static lerpVec2(a: PointLike, b: PointLike, t: number, out = new Vec2()): Vec2 {
    return out.set(a.x + (b.x - a.x) * t, a.y + (b.y - a.y) * t);
  }

  static lerpVec3(a: Point3, b: Point3, t: number, out = new Vec3()): Vec3 {
    return out.set(a.x + (b.x - a.x) * t, a.y + (b.y - a.y) * t, a.z + (b.z - a.z) * t);
  }

  /** The turn at `o` from `p` to `q`, in radians from -π to π. */
  static angleBetween(o: PointLike, p: PointLike, q: PointLike): number {
    const angle = Math.atan2(q.y - o.y, q.x - o.x) - Math.atan2(p.y - o.y, p.x - o.x);
    if (angle > Math.PI) return angle - 2 * Math.PI;
    return angle < -Math.PI ? angle + 2 * Math.PI : angle;
  }
}

function blend<R>(points: readonly (PointLike & { z?: number })[], weights: readonly number[]): R {
  const sum = new Vec3();
  points.forEach((point, i) => {
    const weight = weights[i]!;
    sum.set(sum.x + weight * point.x, sum.y + weight * point.y, sum.z + weight * (point.z ?? 0));
  });
  return (points[0]!.z === undefined ? new Vec2(sum.x, sum.y) : sum) as R;
}
