/*
 * Holds a pair of coordinates read from the JSON text of a table cell and hands it on as engine
 * vectors. If the cell isn't an array of exactly two, both stay at 0.
 */
import { Vec2, Vec3 } from '../../engine/math';
import type { ByteReader } from '../codec/ByteReader';
import { pairOf } from './RangeValue';

export class PointValue {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  /** From "[120,-40]". */
  static fromText(text: string | null | undefined): PointValue {
    return new PointValue(...pairOf(text));
  }

  static fromReader(reader: ByteReader): PointValue {
    return PointValue.fromText(reader.readString());
  }

  set(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  /**
   * TableStore keeps a row once it is read, so a caller who wants to change its point should
   * change a copy.
   */
  clone(): PointValue {
    return new PointValue(this.x, this.y);
  }

  toVec2(): Vec2 {
    return new Vec2(this.x, this.y);
  }

  toVec3(): Vec3 {
    return new Vec3(this.x, this.y, 0);
  }
}
