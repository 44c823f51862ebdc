import { TaskCondition } from '../bag/task/TaskEnum';
import { TaskModule } from '../bag/task/TaskModule';
import type { Fish } from '../net/records/Fish';
import { SpiritTable } from './fishingTables';

/** Somebody still asks for that spirit today, or for any of its kind. */
export function fitsBounty({ code }: Fish): boolean {
  const wanted = new Map<number, number | undefined>([
    [TaskCondition.SubmitFish, code],
    [TaskCondition.SubmitFishKind, SpiritTable.get(code)?.kind],
  ]);
  return TaskModule.Ins.bountyTasks().some(({ isDone, config: { condType, target } }) => {
    return !isDone && wanted.has(condType) && wanted.get(condType) === target.get(1);
  });
}
