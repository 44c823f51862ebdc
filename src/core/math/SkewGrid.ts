import { type PointLike, Vec2 } from '../../engine/math';
import { RegisterClass } from '../base/RegisterClass';
import { MathHelper } from './MathHelper';
import { Matrix2D } from './Matrix2D';

const HALF_TURN = 180;
/** In a column or row, an object with an odd number of cells has its middle in one of them, else between two. */
const middleOf = (first: number, cells: number) => first + (cells % 2 ? 0.5 : 0);

/** A square grid that is seen at an angle: its cells are diamonds, `width` × `height` on the screen. */
@RegisterClass('SkewGrid')
export class SkewGrid {
  /** Degrees, at a diamond's left and right corner. */
  readonly diamondAngle: number;
  /** Of a cell, in the grid's own units. */
  readonly side: number;
  private readonly matrix = new Matrix2D();

  constructor(width: number, height: number) {
    const half = Math.atan(height / width);
    this.diamondAngle = MathHelper.radToDeg(2 * half);
    this.side = width / 2 / Math.cos(half);
    const skewX = (HALF_TURN - this.diamondAngle) / 2;
    this.matrix.setScaleSkew(1, 1, MathHelper.degToRad(skewX), MathHelper.degToRad(90 - skewX));
  }

  /** Adds to the place where the grid begins. */
  setOffset(dx: number, dy: number): void {
    this.matrix.translate(dx, dy);
  }

  gridToView({ x, y }: PointLike): Vec2 {
    return rounded(this.matrix.transformPoint(x, y));
  }

  viewToGrid({ x, y }: PointLike): Vec2 {
    const back = new Matrix2D();
    this.matrix.invertInto(back);
    return rounded(back.transformPoint(x, y));
  }

  /** The column and row of a point in the grid. */
  cellOf({ x, y }: PointLike): Vec2 {
    return new Vec2(Math.floor(x / this.side), Math.floor(y / this.side));
  }

  /** The middle of an object that takes so many cells, in the grid. */
  cellCenter(column: number, row: number, width = 1, height = 1): Vec2 {
    return new Vec2(middleOf(column, width), middleOf(row, height)).mul(this.side);
  }
}

const rounded = ({ x, y }: Vec2) => new Vec2(Math.round(x), Math.round(y));
