import type { Thing } from '../../../bag/item/ItemTable';
import { TaskCondition } from '../../../bag/task/TaskEnum';
import { FeatureId } from '../../../data/FeatureId';
import { type Doing, doingTitle } from '../sampleDoings';
import type { TaskDay, TaskDaysData } from './taskDays';

// What the world offers and the preview shows.

/** Where it can be done. */
const places: { readonly [kind in Doing]: number } = {
  112: FeatureId.HangupIncome,
  113: FeatureId.RiskMain,
  115: FeatureId.Bag,
  118: FeatureId.Equip,
  119: FeatureId.Hero,
  120: FeatureId.SummonFunc,
};
/** Activities without a button of their own, which have to be found: the wheel, and the calendar below. */
const [WHEEL, CALENDAR] = [1_000_015, 1_010_336];

type Goal = readonly [kind: Doing, goal: number, jumpId?: number];

const taskDay = (day: number, goals: readonly Goal[], rewards: readonly Thing[]): TaskDay => [
  day,
  goals.map(([kind, goal, jumpId = places[kind]], i) => {
    return [10 * day + i, [goal], kind, doingTitle(kind, goal), jumpId];
  }),
  rewards,
];

const SHARE: TaskDay[1][number] = [29, [1], TaskCondition.Share, '分享游戏1次'];

// biome-ignore-start format: a day each
const [first, second, ...others] = [
  taskDay(
    1,
    [
      [113, 3],
      [115, 2, WHEEL],
      [119, 2, CALENDAR],
    ],
    [
      [1, 1, 50],
      [3, 30000002, 5],
    ],
  ),
  taskDay(
    2,
    [
      [113, 10],
      [112, 2],
    ],
    [
      [1, 1, 60],
      [3, 30000008, 20],
    ],
  ),
  taskDay(
    3,
    [
      [113, 20],
      [119, 5],
      [115, 5],
    ],
    [
      [1, 1, 80],
      [3, 30000003, 2],
    ],
  ),
  taskDay(
    4,
    [
      [113, 40],
      [118, 5],
      [112, 5],
    ],
    [
      [1, 1, 100],
      [3, 30000001, 2],
    ],
  ),
  taskDay(
    5,
    [
      [113, 60],
      [120, 5],
      [115, 10],
    ],
    [
      [1, 1, 120],
      [3, 30000007, 10],
    ],
  ),
  taskDay(
    6,
    [
      [113, 80],
      [119, 20],
      [118, 10],
    ],
    [
      [1, 1, 150],
      [3, 30000001, 5],
    ],
  ),
  taskDay(
    7,
    [
      [113, 100],
      [120, 10],
      [112, 10],
      [115, 20],
    ],
    [
      [1, 1, 300],
      [3, 30000005, 1],
      [3, 30000001, 10],
    ],
  ),
] as const;

export const sampleSevenDays: readonly TaskDay[] = [first, [2, [...second[1], SHARE], second[2]], ...others];

export const sampleCalendar: readonly TaskDay[] = [
  taskDay(
    1,
    [
      [112, 1],
      [113, 2],
    ],
    [
      [1, 2, 5000],
      [3, 30000002, 3],
    ],
  ),
  taskDay(
    2,
    [
      [113, 8],
      [119, 3],
    ],
    [
      [1, 2, 10_000],
      [3, 30000002, 5],
    ],
  ),
  taskDay(
    3,
    [
      [115, 5],
      [118, 3],
    ],
    [
      [1, 2, 15_000],
      [3, 30000008, 20],
    ],
  ),
  taskDay(
    4,
    [
      [113, 30],
      [120, 2],
    ],
    [
      [1, 2, 20_000],
      [3, 30000003, 2],
    ],
  ),
  taskDay(
    5,
    [
      [112, 5],
      [119, 15],
    ],
    [
      [1, 2, 30_000],
      [3, 30000008, 30],
    ],
  ),
  taskDay(
    6,
    [
      [118, 10],
      [115, 10],
    ],
    [
      [1, 2, 40_000],
      [3, 30000001, 2],
    ],
  ),
  taskDay(
    7,
    [
      [113, 90],
      [120, 10],
      [119, 30],
    ],
    [
      [1, 2, 100_000],
      [3, 30000001, 5],
      [3, 30000005, 1],
    ],
  ),
];
// biome-ignore-end format: a day each

/** The first day is claimed, the second one could be. */
export const sampleDaysData = (days: readonly TaskDay[]): TaskDaysData => ({
  tasks: days.flatMap(([day, tasks]) => tasks.map(([code, [goal = 0]]) => ({ code, key: day < 3 ? goal : 1 }))),
  dayInfo: days.map(([day]) => [day, day === 1]),
});
