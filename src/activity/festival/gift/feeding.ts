import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';

export type FeedGoal = readonly [id: number, points: number, rewards: readonly Thing[]];

export type FeedConfig = readonly [
  /** What can be eaten: up to five items. */
  foods: readonly (readonly [code: number])[],
  /** In the order in which they are claimed. */
  goals: readonly FeedGoal[],
];

export interface FeedData {
  points?: number;
  /** Goals that were claimed. */
  got?: readonly number[];
}

/** Comes beside the data when something was eaten. */
export interface Fed {
  bingo?: readonly Thing[];
}

export enum FeedAction {
  Eat = 1,
  Claim = 2,
}

export interface FeedRequest {
  feedAction: FeedAction;
  /** The item's code, or the goal's id. */
  targetId: number;
  num: number;
}

/** Items that are eaten at once. */
export const MOUTHFUL = 10;

/** Nothing when all are claimed. */
export const nextGoal = (config?: FeedConfig | null, data?: FeedData): FeedGoal | undefined =>
  listOf(config?.[1]).find(([id]) => !listOf(data?.got).includes(id));
