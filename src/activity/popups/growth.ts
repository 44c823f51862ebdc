import type { Thing } from '../../bag/item/ItemTable';
import { listOf } from '../../core/base/readJson';
import { NumeralFormat } from '../../core/text/NumeralFormat';
import { GoodsState } from '../../data/GoodsState';

/** What activities with a score have in common: it unlocks gifts that are sold, and rewards that are claimed. */
export interface GrowthConfig {
  gifts?: readonly GrowthGift[];
  growthGoals?: readonly GrowthGoal[];
}

export interface GrowthGift {
  id: number;
  /** Of `PayGoodsModule`. */
  productId: number;
  unlockScore: number;
  /** How often it can be bought. */
  limit: number;
  name?: string;
  rewards: readonly Thing[];
}

export interface GrowthGoal {
  /** From 1. */
  id: number;
  /** The score that it takes. */
  num: number;
  rewards: readonly Thing[];
}

export interface GrowthData {
  score?: number;
  /** Gifts, and how often they were bought. */
  bought?: readonly (readonly [id: number, count: number])[];
  /** Claimed goals as bits: 0 is that of goal 1. */
  proRwd?: number;
}

export const boughtCount = ({ id }: GrowthGift, { bought }: GrowthData): number =>
  listOf(bought).find(([gift]) => gift === id)?.[1] ?? 0;

export function giftState(gift: GrowthGift, data: GrowthData): GoodsState {
  if ((data.score ?? 0) < gift.unlockScore) return GoodsState.UNFINISHED;
  return boughtCount(gift, data) >= gift.limit ? GoodsState.RECEIVED : GoodsState.CANGET;
}

export function goalState({ id, num }: GrowthGoal, { score = 0, proRwd = 0 }: GrowthData): GoodsState {
  if (score < num) return GoodsState.UNFINISHED;
  return NumeralFormat.hasBit(proRwd, id - 1) ? GoodsState.RECEIVED : GoodsState.CANGET;
}
