import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';
import { ActPassTable } from '../../ActPassTable';
import type { ActTask } from '../../task/ActTask';

/** The configuration: codes of `ActPassTable`. */
export type HonorTaskConfig = readonly [codes: readonly number[]];

export interface HonorTaskData {
  taskL?: readonly HonorTask[];
}

type HonorTask = Pick<ActTask, 'code' | 'key'> & { isClaimed?: boolean };

export interface HonorTaskClaim {
  code: number;
}

/** What can be claimed stands on top. */
export function honorTaskRows([codes]: HonorTaskConfig, { taskL }: HonorTaskData) {
  const rows = listOf(codes).flatMap(id => {
    const { target, desc, rewards } = ActPassTable.get(id) ?? {};
    const task = listOf(taskL).find(({ code }) => code === id);
    const max = target?.[0] ?? 0;
    return target ? { id, title: desc, rewards, key: task?.key ?? 0, max, status: stateOf(max, task) } : [];
  });
  return rows.sort((a, b) => a.status - b.status || a.id - b.id);
}

/** What is claimed may count anew. */
function stateOf(goal: number, task?: HonorTask): GoodsState {
  if (task?.isClaimed) return GoodsState.RECEIVED;
  return task && task.key >= goal ? GoodsState.CANGET : GoodsState.UNFINISHED;
}
