/*
 * Holds the two bounds that a table cell gives as JSON text, in the order in which they stand, and
 * has the pair parser that PointValue uses too.
 */
import { JsonUtil } from '../base/JsonUtil';
import type { ByteReader } from '../codec/ByteReader';

export class RangeValue {
  constructor(
    public min = 0,
    public max = 0,
  ) {}

  /** From "[3,5]". */
  static fromText(text: string | null | undefined): RangeValue {
    return new RangeValue(...pairOf(text));
  }

  static fromReader(reader: ByteReader): RangeValue {
    return RangeValue.fromText(reader.readString());
  }

  set(min: number, max: number): void {
    this.min = min;
    this.max = max;
  }

  clone(): RangeValue {
    return new RangeValue(this.min, this.max);
  }
}

/** The two numbers of a JSON array; anything but exactly two is none. */
export function pairOf(text: string | null | undefined): [number, number] | [] {
  const pair = JsonUtil.parse<[number, number]>(text);
  // Spreading the empty array passes no arguments, so the constructor's defaults apply: "[3,5]"
  // gives 3 and 5, "[3]" gives 0 and 0.
  return Array.isArray(pair) && pair.length === 2 ? pair : [];
}
