import type { Thing } from '../../../bag/item/ItemTable';
import { GoodsState } from '../../../data/GoodsState';

export type BingoConfig = readonly [
  /** Cells in a row, without the edge of the board. */
  size: number,
  reserved: unknown,
  reserved: unknown,
  /** For so many draws. Only the first thing of each is shown, here and at the lines. */
  goals: readonly (readonly [draws: number, rewards: readonly Thing[]])[],
  /** Of each line, in the order of their numbers. */
  lineRewards: readonly (readonly Thing[])[],
  reserved: unknown,
  cost: readonly Thing[],
  tenCost: readonly Thing[],
];

export interface BingoData {
  /** The inner cells that shine, counted from 1. */
  litCells?: readonly number[];
  /** The numbers of the lines that are complete. */
  doneLines?: readonly number[];
  /** Draws so far, and those that had been made when rewards for them were claimed last. */
  drawTotal?: number;
  claimTotal?: number;
}

/** Comes with the answer to a draw. */
export interface BingoResult extends BingoData {
  /** Inner cells: one for each draw, and some perhaps twice. */
  arr3?: readonly number[];
  /** The lines that they complete. */
  arr2?: readonly number[];
}

export enum BingoStep {
  Draw = 1,
  /** A new board. */
  Reset = 2,
  /** Everything that is due for draws. */
  Claim = 3,
}

export type BingoAction = { id: BingoStep.Draw; count: number } | { id: BingoStep.Reset | BingoStep.Claim };

/** For so many draws there is something. */
export interface BingoGoal {
  draws: number;
  reward: Thing | undefined;
  state: GoodsState;
}

/** The last goal begins a new round, and what was drawn beyond it counts there. */
export function progressOf([, , , goals]: BingoConfig, { drawTotal = 0, claimTotal = 0 }: BingoData) {
  const max = Math.max(...goals.map(([draws]) => draws));
  const claimed = claimTotal % max;
  const value = drawTotal - claimTotal + claimed;
  const stateOf = (draws: number) =>
    value < draws ? GoodsState.UNFINISHED : claimed >= draws ? GoodsState.RECEIVED : GoodsState.CANGET;
  return {
    value,
    max,
    goals: goals.map(([draws, [reward]]): BingoGoal => ({ draws, reward, state: stateOf(draws) })),
  };
}
