import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { DAY } from '../../../core/time/calendar';
import { GoodsState } from '../../../data/GoodsState';

/** Bought once, the pack has something for each of these days. 1 is the first day of the activity. */
export type GiftDay = readonly [day: number, rewards: readonly Thing[]];

export type DailyGiftConfig = readonly [reserved: unknown, days: readonly GiftDay[], goodsId: number];

export interface DailyGiftData {
  isBuy?: boolean;
  /** Days. */
  received?: readonly number[];
}

export interface DailyGiftClaim {
  day: number;
}

/** Days begin at the hour at which the activity has begun. */
export const dayOfActivity = (startDt: number, now: number): number => Math.floor((now - startDt) / DAY) + 1;

export function giftState(day: number, today: number, { isBuy, received }: DailyGiftData): GoodsState {
  if (!isBuy) return GoodsState.UNFINISHED;
  if (listOf(received).includes(day)) return GoodsState.RECEIVED;
  return day <= today ? GoodsState.CANGET : GoodsState.UNFINISHED;
}
