import type { Thing } from '../../../bag/item/ItemTable';

export type HangingReward = readonly [reserved: unknown, reserved: unknown, rewards: readonly Thing[]];

export type ShakeConfig = readonly [
  /** The first one's amount doesn't count: a wish costs one. */
  cost: readonly Thing[],
  /** In the order in which they hang on the tree. Only the first thing of each is shown. */
  gifts: readonly HangingReward[],
];

export interface Wish {
  count: number;
}

/** Comes with the answer. */
export interface WishResult {
  /** The gifts that fall, counted from 1: one for each wish, and some perhaps twice. */
  bingo?: readonly number[];
}
