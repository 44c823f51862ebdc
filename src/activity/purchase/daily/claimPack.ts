import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { DAY } from '../../../core/time/calendar';
import { GoodsState } from '../../../data/GoodsState';

/** 1 is the day of the purchase. There are three. */
export type PackDay = readonly [day: number, rewards: readonly Thing[]];

export type ClaimPackConfig = readonly [goodsId: number, days: readonly PackDay[]];

const flags = ['day1Claimed', 'day2Claimed', 'day3Claimed'] as const;

export interface ClaimPackData extends Partial<Record<(typeof flags)[number], boolean | number>> {
  /** When it was bought, or 0. */
  lDt?: number;
}

export interface PackClaim {
  day: number;
}

/** The first day begins with the purchase, whatever the clocks say, and the others at its hour. */
export function packDayState(day: number, now: number, data: ClaimPackData): GoodsState {
  const { lDt = 0 } = data;
  const flag = flags[day - 1];
  if (!lDt || !flag || Math.max(1, Math.ceil((now - lDt) / DAY)) < day) return GoodsState.UNFINISHED;
  return data[flag] ? GoodsState.RECEIVED : GoodsState.CANGET;
}

export const isPackUsedUp = (data: ClaimPackData): boolean => flags.every(flag => data[flag]);

export const daysOf = (config: ClaimPackConfig | null | undefined): readonly PackDay[] => listOf(config?.[1]);
