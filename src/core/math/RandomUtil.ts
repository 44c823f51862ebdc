/** What the pickers need of a list or an array. */
interface Indexed<T> {
  readonly length: number;
  readonly [index: number]: T;
}

export class RandomUtil {
  /** True with the chance `p`, from 0 to 1. */
  static isHit(p: number): boolean {
    return p >= Math.random();
  }

  /** From `a` up to `b`; `a` when the range is empty. */
  static randomRange(a: number, b: number): number {
    return b <= a ? a : Math.random() * (b - a) + a;
  }

  /** A whole number from `a` to `b`, each as likely as the others. */
  static rangeInt(a: number, b: number): number {
    return b <= a ? a : Math.floor(Math.random() * (b - a + 1)) + a;
  }

  static pick<T>(list: Indexed<T> | null | undefined): T | null {
    return list?.length ? list[RandomUtil.rangeInt(0, list.length - 1)]! : null;
  }

  /** -1, 0 or 1. */
  static randomSign(): number {
    return RandomUtil.rangeInt(-1, 1);
  }

  /** -1 or 1. */
  static randomPlusMinus(): number {
    return RandomUtil.rangeInt(0, 1) === 0 ? -1 : 1;
  }

  static randomBool(): boolean {
    return RandomUtil.rangeInt(0, 1) !== 0;
  }
}
