import type { Thing } from '../../../bag/item/ItemTable';

export type LotteryConfig = readonly [
  /** The first one pays for a draw. */
  cost: readonly Thing[],
  /** The twelve around the ring, clockwise from the upper left corner; each one's id is its place. */
  prizes: readonly (readonly [id: number, reserved: unknown, rewards: readonly Thing[]])[],
];

export interface LotteryDraw {
  count: number;
}

/** Comes with the answer. */
export interface LotteryResult {
  /** The ids of what was won: one for each draw. */
  bingo?: readonly number[];
}
