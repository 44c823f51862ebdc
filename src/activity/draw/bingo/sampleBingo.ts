/*
 * A config and a state of a 4 by 4 bingo board to try the activity with.
 */
import type { Thing } from '../../../bag/item/ItemTable';
import { drawItem } from '../drawItem';
import type { BingoConfig, BingoData } from './bingoDraw';

const [kind, code, one] = drawItem;

/**
 * By line number: four columns, four rows, then the diagonals, so the fifth entry belongs to the
 * top row.
 */
const lineRewards: readonly Thing[] = [
  [1, 1, 100],
  [3, 30000001, 2],
  [3, 30000007, 10],
  [3, 30000022, 10],
  [1, 1, 100],
  [3, 30800301, 10],
  [3, 30000008, 20],
  [1, 2, 50000],
  [3, 34200004, 1],
  [3, 34200005, 1],
];

/**
 * The places follow `BingoConfig`; ten draws cost exactly ten times one, without a discount.
 */
export const sampleBingo: BingoConfig = [
  4,
  0,
  0,
  [
    [10, [[1, 1, 50]]],
    [20, [[3, 30000001, 1]]],
    [40, [[3, 30800301, 10]]],
    [60, [[3, 34200004, 1]]],
  ],
  lineRewards.map(thing => [thing]),
  0,
  [drawItem],
  [[kind, code, one * 10]],
];

/** Two lines are complete, and something can be claimed. */
export const sampleBingoData: BingoData = {
  litCells: [1, 2, 3, 4, 6, 7, 10, 11, 13, 16],
  doneLines: [5, 9],
  drawTotal: 26,
  claimTotal: 12,
};
