import { num, numbers, rewards, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** The achievements, and whatever else the player is told of when it is reached. */
export const TaskTable = defineTable('TaskTable', {
  code: num,
  kind: num,
  /** `TaskCondition` and many others. */
  condType: num,
  level: unread(),
  /** How much is asked for, and perhaps of what. */
  target: numbers(2),
  /** An achievement's second one are its points. */
  rewards,
  _: unread(3),
  desc: text,
  spare: unread(),
  /** The function that helps with it; 0 is none. */
  jumpId: num,
  spare2: unread(),
  /** The player is told of it when a battle of this type ends; 0 is at once. */
  battleType: num,
});

/** The tasks of all other kinds. */
export const TaskGoalTable = defineTable('TaskGoalTable', {
  code: num,
  kind: num,
  condType: num,
  level: unread(),
  target: numbers(2),
  rewards,
  _: unread(3),
  name: text,
  desc: text,
  spare: unread(),
  jumpId: num,
  spare2: unread(7),
  battleType: num,
  /** What it adds to the casting of a soul. */
  castPoints: num,
  /** Of a fishing order. */
  star: num,
});

export type TaskRow = RowOf<typeof TaskTable> & Partial<RowOf<typeof TaskGoalTable>>;

/** Boxes that open at so many points: the day's, and below the week's. The first five count. */
export const TaskBoxTable = defineTable('TaskBoxTable', { points: num, rewards });
export const TaskWeekBoxTable = defineTable('TaskWeekBoxTable', { points: num, rewards });

export type TaskBoxRow = RowOf<typeof TaskBoxTable>;
