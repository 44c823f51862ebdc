import { listOf } from '../../core/base/readJson';
import { GoodsState } from '../../data/GoodsState';
import type { ActTask } from './ActTask';

/** A configured task. Each activity has its fields in an order of its own. */
interface ChainTask {
  id: number;
  /** Tasks of one chain are shown one after the other. */
  chain: number;
  goal: number;
  title?: string;
}

/** Nobody can claim what the server doesn't count. */
export function taskState(goal: number, task?: ActTask): GoodsState {
  if (!task || task.key < goal) return GoodsState.UNFINISHED;
  return task.received ? GoodsState.RECEIVED : GoodsState.CANGET;
}

/** Of each chain the first task that isn't claimed, or else its last one. What can be claimed stands on top. */
export function chainRows<Task extends ChainTask>(all: readonly Task[], tasks?: readonly ActTask[]) {
  const counted = new Map(listOf(tasks).map(task => [task.code, task]));
  const rowOf = (task: Task) => {
    const record = counted.get(task.id);
    const title = task.title || '未配置标题';
    return { ...task, title, key: record?.key ?? 0, max: task.goal, status: taskState(task.goal, record) };
  };
  const shown = new Map<number, ReturnType<typeof rowOf>>();
  for (const task of all) {
    const before = shown.get(task.chain);
    if (!before || before.status === GoodsState.RECEIVED) shown.set(task.chain, rowOf(task));
  }
  return [...shown.values()].sort((a, b) => a.status - b.status || a.id - b.id);
}
