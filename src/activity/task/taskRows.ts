import { listOf } from '../../core/base/readJson';
import { GoodsState } from '../../data/GoodsState';
import type { ActTask } from './ActTask';

/** A configured task. Each activity has its fields in an order of its own. */
interface RoundTask {
  id: number;
  goal: number;
  title?: string;
}

interface ChainTask extends RoundTask {
  /** Tasks of one chain are shown one after the other. */
  chain: number;
}

const byCode = (tasks?: readonly ActTask[]) => new Map(listOf(tasks).map(task => [task.code, task]));
const titleOf = ({ title }: RoundTask) => title || '未配置标题';
/** What can be claimed stands on top. */
const inOrder = (a: RoundTask & { status: GoodsState }, b: typeof a) => a.status - b.status || a.id - b.id;

/** Nobody can claim what the server doesn't count. */
export function taskState(goal: number, task?: ActTask): GoodsState {
  if (!task || task.key < goal) return GoodsState.UNFINISHED;
  return task.received ? GoodsState.RECEIVED : GoodsState.CANGET;
}

/** Of each chain the first task that isn't claimed, or else its last one. */
export function chainRows<Task extends ChainTask>(all: readonly Task[], tasks?: readonly ActTask[]) {
  const counted = byCode(tasks);
  const rowOf = (task: Task) => {
    const record = counted.get(task.id);
    return {
      ...task,
      title: titleOf(task),
      key: record?.key ?? 0,
      max: task.goal,
      status: taskState(task.goal, record),
    };
  };
  const shown = new Map<number, ReturnType<typeof rowOf>>();
  for (const task of all) {
    const before = shown.get(task.chain);
    if (!before || before.status === GoodsState.RECEIVED) shown.set(task.chain, rowOf(task));
  }
  return [...shown.values()].sort(inOrder);
}

/** The tasks of one round, counted from 0: all rounds have the same number of them. */
export function tasksOfRound<Row>(rounds: number, all: readonly Row[], round: number): Row[] {
  const length = all.length / rounds;
  return all.slice(round * length, (round + 1) * length);
}

/**
 * How many rounds are claimed, and the tasks of the next one, or else of the last. Counting goes on from round to round,
 * and the player sees what belongs to this one.
 */
export function roundRows<Task extends RoundTask>(rounds: number, all: readonly Task[], tasks?: readonly ActTask[]) {
  const counted = byCode(tasks);
  const inRound = (round: number) => tasksOfRound(rounds, all, round);
  let done = 0;
  while (done < rounds && inRound(done).every(({ id }) => counted.get(id)?.received)) done++;
  const before = inRound(done - 1).at(-1)?.goal ?? 0;
  const rows = inRound(Math.min(done, rounds - 1)).map(task => {
    const { id, goal } = task;
    const record = counted.get(id);
    const status = taskState(goal, record);
    const key = Math.max(0, Math.min(record?.key ?? 0, goal) - before);
    const progress = status === GoodsState.RECEIVED ? {} : { key, max: goal - before };
    return { ...task, title: titleOf(task), status, ...progress };
  });
  return { done, rows: rows.sort(inOrder) };
}
