import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';
import type { RewardRow } from '../../../ui/common/rank/RankBoardEntry';

/** Where the figure can stop, but for the start, 0. With several rewards there stands a building. */
export type LapCell = readonly [pos: number, rewards: readonly Thing[], building?: string];

/** For so many laps. Only the first thing is shown beside the board. */
export type LapGoal = readonly [laps: number, rewards: readonly Thing[]];

export type LapConfig = readonly [
  cells: readonly LapCell[],
  /** Of one throw. */
  cost: readonly Thing[],
  reserved: unknown,
  /** The fewest laps first. */
  goals: readonly LapGoal[],
  reserved: unknown,
  /** So many goals are listed at once: the next ones come when all of these are claimed. */
  page: number,
  /** A key of `LapBoardLayouts`. */
  theme: string,
];

export interface LapData {
  /** Where the figure stands. */
  id?: number;
  laps?: number;
  /** The goals whose rewards the player has, by their laps. */
  got?: readonly number[];
}

/** Comes with the answer to a throw: what each die has shown. */
export interface LapResult extends LapData {
  steps?: readonly number[];
}

export interface LapThrow {
  count: number;
}

/** Of the goal with so many laps. */
export interface LapClaim {
  id: number;
}

/** What the player can claim, else the next goal, else the last one. */
export function currentGoal([, , , goals]: LapConfig, { laps = 0, got }: LapData) {
  const claimed = listOf<number>(got);
  const next = goals.find(([goal]) => laps < goal || !claimed.includes(goal));
  const [goal, rewards] = next ?? goals.at(-1)!;
  const state = !next ? GoodsState.RECEIVED : laps < goal ? GoodsState.UNFINISHED : GoodsState.CANGET;
  return { goal, rewards, state };
}

export function goalRows([, , , goals, , page]: LapConfig, { got }: LapData): RewardRow[] {
  const claimed = listOf(got).length || 1;
  const isPageDone = claimed % page === 0;
  const count = Math.ceil((claimed + (isPageDone ? 1 : 0)) / page) * page;
  return goals.slice(0, count).map(([laps, rewards]) => ({ desc: `第${laps}圈`, rewards }));
}
