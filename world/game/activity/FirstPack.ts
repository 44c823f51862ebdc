import type { ClaimPackData } from '../../../src/activity/purchase/daily/claimPack';
import { DAY, now } from '../../clock';

/** The first purchase of a player, once and for all. */
export class FirstPack {
  boughtAt = 0;
  readonly claimed = new Set<number>();

  get data(): ClaimPackData {
    const { boughtAt, claimed } = this;
    return { lDt: boughtAt, day1Claimed: claimed.has(1), day2Claimed: claimed.has(2), day3Claimed: claimed.has(3) };
  }

  /** Long ago. */
  useUp(): void {
    this.boughtAt = now() - 5 * DAY;
    for (const day of [1, 2, 3]) this.claimed.add(day);
  }
}
