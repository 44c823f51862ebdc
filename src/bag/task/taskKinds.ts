import { RedDotKey } from '../../data/RedDotKey';
import { TaskKind } from './TaskEnum';
import { TaskModuleEventType } from './TaskModuleEventType';
import { TaskBoxTable, TaskWeekBoxTable } from './taskTables';

interface News {
  event?: TaskModuleEventType;
  dot?: RedDotKey;
}

/** How changes in a list of tasks are made known. */
const taskNews: { readonly [kind in TaskKind]?: News } = {
  [TaskKind.Daily]: { event: TaskModuleEventType.DailyTasksUpdated, dot: RedDotKey.TaskDaily },
  [TaskKind.Week]: { event: TaskModuleEventType.WeeklyTasksUpdated, dot: RedDotKey.TaskWeekly },
  [TaskKind.Achievement]: { event: TaskModuleEventType.AchieveTasksUpdated, dot: RedDotKey.TaskOther },
  [TaskKind.FishBounty]: { event: TaskModuleEventType.BountyTasksUpdated, dot: RedDotKey.FishingBounty },
  [TaskKind.FishGear]: { event: TaskModuleEventType.GearTasksUpdated },
  [TaskKind.FishLevel]: { event: TaskModuleEventType.LevelTasksUpdated },
};

export const newsOf = (kind: TaskKind): News => taskNews[kind] ?? {};

/** Their tasks bring points, and the points open boxes. */
export type PeriodKind = TaskKind.Daily | TaskKind.Week;

export const periods = {
  [TaskKind.Daily]: { boxes: TaskBoxTable, event: TaskModuleEventType.DailyInfoChanged },
  [TaskKind.Week]: { boxes: TaskWeekBoxTable, event: TaskModuleEventType.WeeklyInfoChanged },
};
