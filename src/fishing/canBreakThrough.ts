import { TaskKind } from '../bag/task/TaskEnum';
import { TaskModule } from '../bag/task/TaskModule';
import { listOf } from '../core/base/readJson';
import { FishingModule } from './FishingModule';
import { SoulMasterTable } from './fishingTables';

/** All tasks before the next level of the soul master are done. Those that the player doesn't have are no obstacle. */
export function canBreakThrough(): boolean {
  const { masterLevel = 0, brokenLevels } = FishingModule.Ins.info ?? {};
  const wanted = listOf(SoulMasterTable.get(masterLevel)?.breakTasks);
  if (!wanted.length || listOf(brokenLevels).includes(masterLevel)) return false;
  const tasks = TaskModule.Ins.tasksOf(TaskKind.FishLevel);
  return tasks.length > 0 && tasks.every(({ code, isDone }) => isDone || !wanted.includes(code));
}
