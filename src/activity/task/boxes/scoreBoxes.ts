import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { NumeralFormat } from '../../../core/text/NumeralFormat';
import { GoodsState } from '../../../data/GoodsState';
import type { ActTask } from '../ActTask';
import { taskState } from '../taskRows';

type ScoreTask = readonly [
  id: number,
  chain: number,
  /** Only the first one counts. */
  goals: readonly number[],
  title: string | undefined,
  points: number,
];

export type ScoreBox = readonly [
  /** Its bit in `boxFlags`. */
  id: number,
  score: number,
  rewards: readonly Thing[],
  pictures: readonly [closed: string, open: string],
];

export type ScoreBoxConfig = readonly [
  tasks: readonly ScoreTask[],
  boxes: readonly ScoreBox[],
  reserved: unknown,
  /** What the points are shown as. */
  points: readonly (readonly [kind: number, code: number])[],
];

export interface ScoreBoxData {
  tasks?: readonly ActTask[];
  score?: number;
  /** The boxes that have been opened. */
  boxFlags?: number;
}

export enum ScoreClaimKind {
  Box = 1,
  Task = 2,
}

export interface ScoreClaim {
  id: ScoreClaimKind;
  /** Of the box or the task. */
  code: number;
}

export function boxState([id, need]: ScoreBox, { score = 0, boxFlags = 0 }: ScoreBoxData): GoodsState {
  if (need > score) return GoodsState.UNFINISHED;
  return NumeralFormat.hasBit(boxFlags, id) ? GoodsState.RECEIVED : GoodsState.CANGET;
}

export function canClaim([tasks, boxes]: ScoreBoxConfig, data: ScoreBoxData): boolean {
  const counted = new Map(listOf(data.tasks).map(task => [task.code, task]));
  return (
    tasks.some(([id, , [goal = 0]]) => taskState(goal, counted.get(id)) === GoodsState.CANGET) ||
    boxes.some(box => boxState(box, data) === GoodsState.CANGET)
  );
}
