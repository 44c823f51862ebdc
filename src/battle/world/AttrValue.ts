import { AttrId } from '../../data/AttrId';

/** Buffs that come and go leave nothing behind, not even a rounding error. */
const exact = (sum: number) => Math.round(sum * 1e6) / 1e6;

/** One attribute of a unit. For life and anger `base` is the most that there can be. */
export class AttrValue {
  /** What is left now, not a sum of changes. */
  readonly isGauge: boolean;
  /** Rates: what changes them by a share is simply added. */
  private readonly isRate: boolean;
  private added = 0;
  private share = 0;
  private _value = 0;

  constructor(
    readonly id: AttrId,
    private _base: number,
  ) {
    this.isGauge = id === AttrId.Life || id === AttrId.Anger;
    this.isRate = id > 10;
    this.work();
  }

  get value(): number {
    return this._value;
  }

  get base(): number {
    return this._base;
  }

  set base(base: number) {
    this._base = base;
    this.work();
  }

  /** Points, then a share: 0.2 raises by a fifth. */
  add(points: number, share = 0): void {
    if (this.isGauge) {
      // What goes beyond the limits is lost.
      const value = Math.ceil((this._value + points) * (1 + share));
      this.added = Math.min(Math.max(value, 0), this._base) - this._base;
    } else {
      // Everything counts, so that it can end in any order. The limits hold for what is read.
      this.added = exact(this.added + points);
      this.share = exact(this.share + share);
    }
    this.work();
  }

  private work(): void {
    const share = Math.max(this.share, -1);
    this._value = this.isRate ? Math.max(this._base + share, 0) : Math.max(this._base + this.added, 0) * (1 + share);
  }
}
