import { MathUtil } from '../math/MathUtil';
import { NumFormat } from './NumFormat';

interface Point {
  x: number;
  y: number;
}

/** Small conversions of numbers for texts, masks and mini-games. */
export class NumeralFormat {
  /** 1 to 99, for days and zones: 十, 十一, 二十一 */
  static toChineseNumeral(value: number): string {
    return value < 100 ? NumFormat.toChineseNumber(value).replace(/^一十/, '十') : '';
  }

  /** 9999, 13K, 20M, 10B */
  static toCompact(value: number | null | undefined): string {
    const amount = value || 0;
    if (amount < 1e4) return String(amount);
    if (amount < 1e7) return `${Math.round(amount / 1e3)}K`;
    return amount < 1e10 ? `${Math.round(amount / 1e6)}M` : `${Math.round(amount / 1e9)}B`;
  }

  /** At most two decimals count, zeros fill up the rest. A number that has fewer than `decimals` stays as it is. */
  static toFixedText(value: number | string, decimals: number): string {
    const number = Number(value);
    if (Number.isNaN(number) || value === '') return '0';
    if (decimalsOf(value) < decimals) return String(value);
    const rounded = MathUtil.roundTo(number, 2);
    return rounded.toFixed(Math.max(decimals, decimalsOf(rounded)));
  }

  /** Bit 0 is the lowest. Masks may have more than 32. */
  static hasBit(value: number | bigint, bit: number): boolean {
    return ((BigInt(value) >> BigInt(bit)) & 1n) === 1n;
  }

  /** A whole number from `min` to `max`, with a seed always the same one. */
  static rangeInt(min: number, max: number, seed?: number): number {
    const from = Math.ceil(min);
    const to = Math.floor(max);
    const random = seed === undefined ? Math.random() : NumeralFormat.seededRandom(seed);
    return Math.floor(random * (to - from + 1)) + from;
  }

  /** From 0 up to 1: the later digits of the seed's sine. */
  static seededRandom(seed: number): number {
    return Number(`0.${String(Math.sin(seed)).slice(7)}`) || 0;
  }

  static isNumber(value: unknown): boolean {
    return !Number.isNaN(Number(value));
  }

  /** Whole degrees, clockwise from the top of a picture whose y grows downwards. */
  static bearingDeg(x1: number, y1: number, x2: number, y2: number): number {
    const dx = x2 - x1;
    const dy = y2 - y1;
    if (!dx && !dy) return 0;
    const fromVertical = Math.floor(NumeralFormat.atan2Deg(Math.abs(dx), Math.abs(dy)));
    if (dy > 0) return 180 - Math.sign(dx) * fromVertical;
    return dx < 0 ? 360 - fromVertical : fromVertical;
  }

  /** From the x axis, counter-clockwise. */
  static angleDeg(from: Point, to: Point): number {
    return NumeralFormat.atan2Deg(to.y - from.y, to.x - from.x);
  }

  static atan2Deg(y: number, x: number): number {
    return (180 * Math.atan2(y, x)) / Math.PI;
  }
}

const decimalsOf = (value: number | string) => String(value).split('.')[1]?.length ?? 0;
