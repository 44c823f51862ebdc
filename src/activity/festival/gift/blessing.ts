import type { Thing } from '../../../bag/item/ItemTable';
import { NumeralFormat } from '../../../core/text/NumeralFormat';
import type { Milestone } from './milestones';

export type BlessingConfig = readonly [
  /** The first one is donated. */
  cost: readonly Thing[],
  milestones: readonly Milestone[],
];

export interface BlessingData {
  /** Items that the player has donated. */
  score?: number;
  /** Bits by milestone. */
  claimMask?: number;
}

export enum BlessingOp {
  Donate = 1,
  ClaimStage = 2,
}

export type BlessingRequest = { id: BlessingOp.Donate; num: number } | { id: BlessingOp.ClaimStage; stageId: number };

export const isBlessingClaimed = (id: number, { claimMask = 0 }: BlessingData): boolean =>
  NumeralFormat.hasBit(claimMask, id);

/** What the world offers and the preview shows. */
// biome-ignore format: a row each
export const sampleBlessing: BlessingConfig = [[[3, 30000616, 1]], [
  [1, 10, [[1, 1, 50]]], [2, 30, [[3, 30000001, 3]]], [3, 60, [[3, 30000005, 1]]],
  [4, 100, [[3, 30000001, 8]]], [5, 180, [[3, 30000029, 1], [1, 1, 500]]],
]];
