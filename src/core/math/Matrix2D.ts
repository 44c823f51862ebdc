/*
 * Adds in-place operations to the engine's matrix, so one object can be reused. A point becomes (a
 * * x + c * y + tx, b * x + d * y + ty), and inverting and skewing keep to that layout.
 */
import { Matrix } from '../../engine/Matrix';
import { Vec2 } from '../../engine/math';
import { FastMath } from './FastMath';
import { MathHelper } from './MathHelper';

/** A transform that is changed in place. */
export class Matrix2D extends Matrix {
  identity(): void {
    this.assign(1, 0, 0, 1, 0, 0);
  }

  /** A matrix that can't be inverted gives the identity, or nothing but zeros when it only scales. */
  invertInto(target: Matrix2D): void {
    // All fields are read before anything is written, so `target` may be this matrix itself.
    const { a, b, c, d, tx, ty } = this;
    if (b === 0 && c === 0) {
      if (a === 0 || d === 0) target.assign(0, 0, 0, 0, 0, 0);
      else target.assign(1 / a, 0, 0, 1 / d, -tx / a, -ty / d);
      return;
    }
    const area = a * d - b * c;
    if (area === 0) {
      target.identity();
      return;
    }
    // For (0, 2, -2, 0, 4, 6) the area is 4, and the new place is (-2 * 6 / 4, 2 * 4 / 4) = (-3,
    // 2).
    target.assign(d / area, -b / area, -c / area, a / area, (c * ty - d * tx) / area, (b * tx - a * ty) / area);
  }

  transformPoint(x: number, y: number, out = new Vec2()): Vec2 {
    return out.set(this.a * x + this.c * y + this.tx, this.b * x + this.d * y + this.ty);
  }

  translate(dx: number, dy: number): void {
    this.tx += dx;
    this.ty += dy;
  }

  /** Skews in radians. The place stays. */
  setScaleSkew(scaleX: number, scaleY: number, skewX: number, skewY: number): void {
    if (isFullTurn(skewX) && isFullTurn(skewY)) {
      this.assign(scaleX, 0, 0, scaleY, this.tx, this.ty);
      return;
    }
    // The tables of `FastMath` count in degrees, and its exact quarters keep a 90° skew free of
    // tiny remainders.
    const x = MathHelper.radToDeg(skewX);
    const y = MathHelper.radToDeg(skewY);
    this.a = FastMath.cos(y) * scaleX;
    this.b = FastMath.sin(y) * scaleX;
    this.c = -FastMath.sin(x) * scaleY;
    this.d = FastMath.cos(x) * scaleY;
  }

  private assign(a: number, b: number, c: number, d: number, tx: number, ty: number): void {
    this.a = a;
    this.b = b;
    this.c = c;
    this.d = d;
    this.tx = tx;
    this.ty = ty;
  }
}

/**
 * Only exactly 0 and 2π take the short way; other multiples go through the tables.
 */
const isFullTurn = (skew: number) => skew === 0 || skew === Math.PI * 2;
