import { type PointLike, Rect, Vec2 } from './math';

/** A flat transform: x' = a·x + c·y + tx, y' = b·x + d·y + ty. */
export class Matrix {
  constructor(
    public a = 1,
    public b = 0,
    public c = 0,
    public d = 1,
    public tx = 0,
    public ty = 0,
  ) {}

  /** First `inner`, then this one. */
  times(inner: Matrix): Matrix {
    return new Matrix(
      this.a * inner.a + this.c * inner.b,
      this.b * inner.a + this.d * inner.b,
      this.a * inner.c + this.c * inner.d,
      this.b * inner.c + this.d * inner.d,
      this.a * inner.tx + this.c * inner.ty + this.tx,
      this.b * inner.tx + this.d * inner.ty + this.ty,
    );
  }

  apply(point: PointLike): Vec2 {
    return new Vec2(this.a * point.x + this.c * point.y + this.tx, this.b * point.x + this.d * point.y + this.ty);
  }

  /** The point that `apply` would bring here. A node scaled to nothing has none: its own origin stands in. */
  applyInverse(point: PointLike): Vec2 {
    const area = this.a * this.d - this.b * this.c;
    if (!area) return new Vec2();
    const x = point.x - this.tx;
    const y = point.y - this.ty;
    return new Vec2((this.d * x - this.c * y) / area, (this.a * y - this.b * x) / area);
  }

  /** The rectangle around what it makes of this one. */
  boundsOf(rect: Rect): Rect {
    const corners = [
      this.apply({ x: rect.x, y: rect.y }),
      this.apply({ x: rect.right, y: rect.y }),
      this.apply({ x: rect.x, y: rect.top }),
      this.apply({ x: rect.right, y: rect.top }),
    ];
    const xs = corners.map(corner => corner.x);
    const ys = corners.map(corner => corner.y);
    const x = Math.min(...xs);
    const y = Math.min(...ys);
    return new Rect(x, y, Math.max(...xs) - x, Math.max(...ys) - y);
  }

  get isFlat(): boolean {
    return this.a * this.d === this.b * this.c;
  }
}
