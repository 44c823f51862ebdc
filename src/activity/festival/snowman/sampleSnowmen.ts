import type { Thing } from '../../../bag/item/ItemTable';
import type { Snowfield, SnowLevel, SnowmanConfig, SnowmanData } from './snowmen';

// What the world offers and the preview shows.

const FIELDS = 10;
const COLUMNS = 5;

// biome-ignore format: a row
const treats: readonly Thing[] = [[1, 2, 800], [3, 30000002, 1], [3, 30000007, 2], [1, 1, 10], [3, 30000008, 5], [3, 30000630, 1]];
// biome-ignore format: a row
const prizes: readonly Thing[] = [[1, 1, 100], [3, 30000001, 2], [3, 30000022, 20], [3, 34200004, 1], [3, 30000005, 1]];

const targetOf = (field: number) => field + 2;

/** The same merge brings more on a later field. */
const upgradesOf = (field: number) =>
  Array.from({ length: targetOf(field) - 1 }, (_, i) => {
    const [kind, code, num] = treats[i % treats.length]!;
    return [i + 1, [[kind, code, num * field]]] as const;
  });

const levels = Array.from({ length: targetOf(FIELDS) }, (_, i): SnowLevel => {
  return [i + 1, i < FIELDS ? upgradesOf(i + 1) : [], i && 5 * 2 ** i];
});

const fields = Array.from({ length: FIELDS }, (_, i): Snowfield => {
  const rows = Math.min(i + 2, 6);
  return [i + 1, rows * COLUMNS, [prizes[i % prizes.length]!, [3, 30000630, 10]], targetOf(i + 1), [rows, COLUMNS]];
});

export const sampleSnowmen: SnowmanConfig = Object.assign([], {
  0: [[3, 30000630, 1]],
  1: levels,
  7: [
    ['堆雪人', 1],
    ['点击空地，消耗一份初雪即可堆出一个雪人', 0],
    ['将雪人拖到相同等级的雪人上，即可合成更高等级的雪人，并获得奖励和积分', 0],
    ['', 0],
    ['雪场目标', 1],
    ['堆出目标等级的雪人后，可领取目标奖励，并进入更大的雪场', 0],
    ['积分计入门派排行，活动结束后通过邮件发放排行奖励', 0],
  ],
  10: fields,
  11: [5, 5],
} as const);

export const sampleSnowmenData: SnowmanData = {
  // biome-ignore format: plot and level
  cells: [[1, 4], [2, 1], [3, 2], [5, 3], [6, 5], [8, 1], [9, 2], [12, 3], [14, 1], [15, 4], [17, 2], [18, 5], [20, 1], [21, 3], [24, 2], [25, 1]],
  fieldLevel: 4,
  claimed: [1, 2],
  bestLevel: 5,
  score: 12_480,
};
