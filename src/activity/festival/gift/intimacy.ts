import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';

export type IntimacyStage = readonly [need: number, rewards: readonly Thing[]];

export type IntimacyGift = readonly [thing: Thing, intimacy: number];

/** The stages lie 100 points apart. */
export type Heroine = readonly [code: number, stages: readonly IntimacyStage[], gifts: readonly IntimacyGift[]];

interface HeroineRecord {
  id: number;
  intimacy?: number;
  /** As many as were claimed. */
  claimedStages?: readonly unknown[];
}

export type IntimacyData = readonly HeroineRecord[];

export interface StageClaim {
  id: number;
  /** What the stage needs. */
  target: number;
}

export interface Giving {
  id: number;
  itemId: number;
}

export interface HeroineState {
  points: number;
  /** Stages that were claimed. */
  claimed: number;
  /** The next one, or else the last one. */
  stage: IntimacyStage | undefined;
  /** Points since the stage before. */
  progress: number;
  isDone: boolean;
  isDue: boolean;
}

export function heroineState([code, stages]: Heroine, data: IntimacyData | undefined): HeroineState {
  const record = listOf(data).find(({ id }) => id === code);
  const points = record?.intimacy ?? 0;
  const claimed = listOf(record?.claimedStages).length;
  const isDone = claimed >= stages.length;
  const stage = stages[claimed] ?? stages.at(-1);
  return {
    points,
    claimed,
    stage,
    progress: points - (stages[claimed - 1]?.[0] ?? 0),
    isDone,
    isDue: !isDone && stage !== undefined && points >= stage[0],
  };
}
