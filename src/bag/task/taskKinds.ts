import { RedDotKey } from '../../data/RedDotKey';
import { TaskKind } from './TaskEnum';
import { TaskModuleEventType } from './TaskModuleEventType';
import { TaskBoxTable, TaskWeekBoxTable } from './taskTables';

/** Who hears of changes in a list of tasks. */
export const taskNews: { readonly [kind in TaskKind]?: { event: TaskModuleEventType; dot?: RedDotKey } } = {
  [TaskKind.Daily]: { event: TaskModuleEventType.DailyTasksUpdated, dot: RedDotKey.TaskDaily },
  [TaskKind.Week]: { event: TaskModuleEventType.WeeklyTasksUpdated, dot: RedDotKey.TaskWeekly },
  [TaskKind.Achievement]: { event: TaskModuleEventType.AchieveTasksUpdated, dot: RedDotKey.TaskOther },
  [TaskKind.FishBounty]: { event: TaskModuleEventType.BountyTasksUpdated, dot: RedDotKey.FishingBounty },
  [TaskKind.FishGear]: { event: TaskModuleEventType.GearTasksUpdated },
  [TaskKind.FishLevel]: { event: TaskModuleEventType.LevelTasksUpdated },
};

/** Their tasks bring points, and the points open boxes. */
export type PeriodKind = TaskKind.Daily | TaskKind.Week;

export const periods = {
  [TaskKind.Daily]: { boxes: TaskBoxTable, event: TaskModuleEventType.DailyInfoChanged, dot: RedDotKey.TaskDaily },
  [TaskKind.Week]: { boxes: TaskWeekBoxTable, event: TaskModuleEventType.WeeklyInfoChanged, dot: RedDotKey.TaskWeekly },
};
