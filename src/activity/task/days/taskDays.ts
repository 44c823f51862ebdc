import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { MathUtil } from '../../../core/math/MathUtil';
import { DAY } from '../../../core/time/calendar';
import { GoodsState } from '../../../data/GoodsState';
import type { ActTask } from '../ActTask';
import { taskState } from '../taskRows';

type DayTask = readonly [
  code: number,
  /** Only the first one counts. */
  goals: readonly number[],
  taskType: number,
  desc: string,
  /** Where it can be done. */
  jumpId?: number,
];

/** The configuration is a list of them. Who has done all tasks of a day has earned its rewards. */
export type TaskDay = readonly [day: number, tasks: readonly DayTask[], rewards: readonly Thing[]];

export interface TaskDaysData {
  tasks?: readonly ActTask[];
  /** In the order of the days. */
  dayInfo?: readonly (readonly [day: number, isClaimed: boolean | number])[];
}

export interface TaskDayClaim {
  /** The day. */
  code: number;
}

const LAST_DAY = 7;

/** The day of an activity that has begun at `start`: none follows the seventh. In server seconds. */
export const dayAt = (now: number, start: number): number =>
  MathUtil.clamp(Math.floor((now - start) / DAY) + 1, 1, LAST_DAY);

export type TaskDayRow = ReturnType<typeof taskDayRows>[number];
export type DayTaskRow = TaskDayRow['tasks'][number];

export function taskDayRows(days: readonly TaskDay[], data: TaskDaysData, today: number) {
  const counted = new Map(listOf(data.tasks).map(task => [task.code, task]));
  return days.map(([day, tasks, rewards]) => {
    const hasBegun = day <= today;
    const rows = tasks.map(([code, [max = 0], taskType, desc, jumpId]) => {
      const record = counted.get(code);
      const isDone = taskState(max, record) !== GoodsState.UNFINISHED;
      return { code, desc, key: record?.key ?? 0, max, taskType, jumpId, hasBegun, isDone };
    });
    const isComplete = rows.every(({ isDone }) => isDone);
    const isClaimed = listOf(data.dayInfo)[day - 1]?.[1];
    const earned = isClaimed ? GoodsState.RECEIVED : GoodsState.CANGET;
    const status = hasBegun && (isClaimed || isComplete) ? earned : GoodsState.UNFINISHED;
    return { day, tasks: rows, rewards, isComplete, status };
  });
}
