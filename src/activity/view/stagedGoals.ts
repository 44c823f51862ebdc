import type { Thing } from '../../bag/item/ItemTable';
import { listOf } from '../../core/base/readJson';
import { GoodsState } from '../../data/GoodsState';
import type { ActRewardRow } from './ActRewardStateItem';

export type StagedGoal = readonly [
  id: number,
  target: number,
  rewards: readonly Thing[],
  /** Goals of one type share their progress. */
  type: number,
  reserved?: unknown,
  /** Leads to where it is done. */
  jumpId?: number,
  title?: string,
];

export interface StagedGoalData {
  /** Ids of goals. */
  received?: readonly number[];
  keyList?: readonly { taskType: number; key: number }[];
}

export interface StagedGoalRow extends ActRewardRow {
  id: number;
  ext: { jumpId?: number };
}

/**
 * The goals come in so many stages of the same length. A stage shows until all of it is claimed, and its progress begins
 * where the one before has ended.
 */
export function stagedGoals(goals: readonly StagedGoal[], data: StagedGoalData, stages: number) {
  const received = data.received?.[0] ? listOf(data.received) : []; // [0] is the server's empty list, too
  const progressOf = ([, , , type]: StagedGoal) =>
    listOf(data.keyList).find(({ taskType }) => taskType === type)?.key ?? 0;
  const length = Math.ceil(goals.length / stages);
  const lastOf = (stage: number) => goals[Math.min((stage + 1) * length, goals.length) - 1];
  const isReached = (stage: number) => {
    const last = lastOf(stage);
    return last !== undefined && progressOf(last) >= last[1];
  };
  let shown = 0;
  while (shown < stages - 1 && isReached(shown) && received.length >= (shown + 1) * length) shown++;
  const before = lastOf(shown - 1)?.[1] ?? 0;

  const rows = goals.slice(shown * length, (shown + 1) * length).map((goal): StagedGoalRow => {
    const [id, target, rewards, , , jumpId, title] = goal;
    const key = progressOf(goal);
    const open = key >= target ? GoodsState.CANGET : GoodsState.GOTO;
    const status = received.includes(id) ? GoodsState.RECEIVED : open;
    return {
      id,
      title: title || '标题未配置',
      rewards,
      status,
      key: key - before,
      max: target - before,
      ext: { jumpId },
    };
  });
  rows.sort((a, b) => a.status - b.status || a.id - b.id);
  return { rows, reached: isReached(shown) ? shown + 1 : shown };
}
