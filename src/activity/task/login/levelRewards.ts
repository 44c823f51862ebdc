import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';

/** The configuration is a list of them: the level that the player has to reach, and what it gives. */
export type LevelReward = readonly [level: number, rewards: readonly Thing[]];

export interface LevelData {
  /** By level. */
  received?: readonly { id: number; num: number }[];
}

export interface LevelClaim {
  levelId: number;
}

/** For a player of that level. */
export function levelState([need]: LevelReward, level: number, data?: LevelData): GoodsState {
  if (level < need) return GoodsState.UNFINISHED;
  const isClaimed = listOf(data?.received).some(({ id, num }) => id === need && num > 0);
  return isClaimed ? GoodsState.RECEIVED : GoodsState.CANGET;
}
