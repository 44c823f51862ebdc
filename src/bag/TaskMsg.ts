import { bool, type Decoded, i64, list, map, message, one, u32, u64 } from '../net/message/message';
import { ask, serverModule } from '../net/message/serverModule';

export const Task = message({
  code: u32(1),
  /** How far it is. */
  key: u64(2),
  /** The reward was taken. */
  claimed: bool(3),
  index: u32(5),
});
export interface Task extends Decoded<typeof Task> {}

export const TaskListR = message({ err: i64(1), tasks: list(2, Task) });

/** Of the achievements. */
export const AchieveLevel = message({
  level: u32(1),
  /** Whose rewards were taken. */
  claimedLevels: list(2, u32),
  exp: u32(3),
});
export interface AchieveLevel extends Decoded<typeof AchieveLevel> {}

/** Of a day or a week. */
export const TaskPoints = message({
  exp: u64(1),
  /** The points of the boxes that were opened. */
  claimedBoxes: list(2, u32),
});
export interface TaskPoints extends Decoded<typeof TaskPoints> {}

/** Server module 23: tasks. */
export const TaskMsg = serverModule(23, {
  taskAll: ask(
    35,
    {},
    {
      /** By kind of task. */
      tasks: map(2, u32, TaskListR),
      dayInfo: one(3, TaskPoints),
      weeklyInfo: one(4, TaskPoints),
      levelInfo: one(5, AchieveLevel),
    },
  ),
});
