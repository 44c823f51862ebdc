import type { EaseType } from '../../core/enums/EaseType';
import { Easing } from '../../core/math/Easing';
import { type PointLike, Vec3 } from '../../engine/math';

/** Seconds after which a unit is back in any case. */
const LONGEST = 5;

export interface Knock {
  /** From the unit's place to the farthest point. */
  way: PointLike;
  /** Seconds there, at the farthest point, and back. */
  times: readonly [out: number, hold: number, back: number];
  eases: readonly [out: EaseType, back: EaseType];
}

/** A unit that was hit flies off and comes back. */
export class KnockMotion {
  /** Where it is now. */
  readonly place = new Vec3();
  private readonly home: PointLike;
  private elapsed = 0;

  constructor(
    readonly battle: string,
    readonly unitId: number,
    { x, y }: PointLike,
    private readonly knock: Knock,
  ) {
    this.home = { x, y };
  }

  get isOver(): boolean {
    const [out, hold, back] = this.knock.times;
    return this.elapsed > Math.min(out + hold + back, LONGEST);
  }

  advance(dt: number): void {
    this.elapsed += dt;
    const { home, knock } = this;
    const share = this.isOver ? 0 : this.share;
    this.place.set(home.x + knock.way.x * share, home.y + knock.way.y * share);
  }

  /** 0 at home, 1 at the farthest point. */
  private get share(): number {
    const [out, hold, back] = this.knock.times;
    const [outEase, backEase] = this.knock.eases;
    if (this.elapsed < out) return ease(outEase, this.elapsed / out);
    const returning = this.elapsed - out - hold;
    return returning > 0 ? 1 - ease(backEase, returning / back) : 1;
  }
}

const ease = (type: EaseType, time: number) => Easing.getEase(type)!(time);
