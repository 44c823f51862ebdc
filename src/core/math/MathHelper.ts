const DEG2RAD = Math.PI / 180;
const RAD2DEG = 1 / DEG2RAD;

export class MathHelper {
  static readonly DEG2RAD = DEG2RAD;
  static readonly RAD2DEG = RAD2DEG;

  static degToRad(degrees: number): number {
    return DEG2RAD * degrees;
  }

  static radToDeg(radians: number): number {
    return RAD2DEG * radians;
  }

  /** `max` wins when it lies below `min`, unlike in `MathUtil.clamp`. */
  static clamp(value: number, min: number, max: number): number {
    return Math.min(max, Math.max(min, value));
  }

  /** In place. */
  static shuffle<T>(items: T[]): void {
    for (let i = items.length - 1; i > 0; i--) {
      const j = Math.floor(Math.random() * (i + 1));
      [items[i], items[j]] = [items[j]!, items[i]!];
    }
  }

  /** Of the 32 low bits, counted from 0. */
  static isBitSet(value: number, bit: number): boolean {
    return (value & (1 << bit)) !== 0;
  }
}
