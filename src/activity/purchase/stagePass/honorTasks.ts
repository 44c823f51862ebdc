import { listOf } from '../../../core/base/readJson';
import { ActPassTable } from '../../ActPassTable';
import type { ActTask } from '../../task/ActTask';
import { chainRows } from '../../task/taskRows';

/** The configuration: codes of `ActPassTable`. */
export type HonorTaskConfig = readonly [codes: readonly number[]];

export interface HonorTaskData {
  taskL?: readonly (Pick<ActTask, 'code' | 'key'> & { isClaimed?: boolean })[];
}

export interface HonorTaskClaim {
  code: number;
}

/** What can be claimed stands on top. */
export function honorTaskRows([codes]: HonorTaskConfig, { taskL }: HonorTaskData) {
  const tasks = listOf(codes).flatMap(id => {
    const { target, desc, rewards } = ActPassTable.get(id) ?? {};
    return target ? [{ id, chain: id, goal: target[0] ?? 0, title: desc, rewards }] : [];
  });
  return chainRows(
    tasks,
    listOf(taskL).map(({ isClaimed, ...task }) => ({ ...task, received: isClaimed })),
  );
}
