import type { Thing } from '../../../bag/item/ItemTable';
import { GoodsState } from '../../../data/GoodsState';

/** Only the first thing is shown. */
type MonthSign = readonly [reserved: unknown, reserved: unknown, rewards: readonly Thing[]];

export type MonthConfig = readonly [
  months: readonly (readonly [month: number, signs: readonly MonthSign[]])[],
  /** Of a day that is made up. */
  price: readonly Thing[],
];

export interface MonthData {
  /** Signs made today. */
  count?: number;
  /** Signs made this month. */
  signedDays?: number;
}

/**
 * Signs fill the month in order, not by date. Once today's is made, those can be made up that the player has missed before
 * today, the `date`-th of the month.
 */
export function monthSignState(sign: number, date: number, { count = 0, signedDays = 0 }: MonthData): GoodsState {
  const { RECEIVED, UNFINISHED, CANGET, CANBUY } = GoodsState;
  if (sign !== signedDays + 1) return sign <= signedDays ? RECEIVED : UNFINISHED;
  if (!count) return CANGET;
  return sign <= date ? CANBUY : UNFINISHED;
}
