import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';

/** Each day has one. They are listed in the order of their days. */
export type DailyDeal = readonly [
  code: number,
  goodsId: number,
  rewards: readonly Thing[],
  /** The deal that has to be bought before, or 0. */
  before: number,
  /** From which day of the activity on it is sold. */
  day: number,
  /** Yuan, without the discount. */
  fullPrice: number,
];

export interface DailyDealData {
  /** Codes of what the player has bought. */
  received?: readonly number[];
}

export function dealState([code, , , before, day]: DailyDeal, today: number, data?: DailyDealData): GoodsState {
  const bought = listOf(data?.received);
  if (bought.includes(code)) return GoodsState.RECEIVED;
  if (today < day) return GoodsState.UNFINISHED;
  return !before || bought.includes(before) ? GoodsState.CANGET : GoodsState.LOCKED;
}
