import type { ChargeDaysConfig, ChargeGiftConfig, ChargeGoal, ChargeStageConfig } from './charges';

// What the world offers and the preview shows. Goods ids are 1000 + the price in yuan.

// biome-ignore format: a row each
export const chargeGifts: ChargeGiftConfig = [
  [
    [1, 1006, [[1, 1, 60], [3, 30000002, 20]], 2],
    [2, 1030, [[1, 1, 300], [3, 30000001, 5]], 2],
    [3, 1098, [[1, 1, 980], [3, 30000005, 1]], 1],
  ],
  [
    [30, [[3, 30000001, 2], [1, 2, 50_000]]],
    [98, [[3, 30000001, 5], [3, 30000007, 10]]],
    [328, [[3, 30000005, 2], [3, 30000013, 2]]],
    [648, [[3, 30000029, 1], [3, 30000001, 20]]],
  ],
];

// biome-ignore format: a row each
const goals: readonly ChargeGoal[] = [
  [1, 0, [[1, 1, 20]]],
  [2, 6, [[1, 1, 60], [3, 30000002, 10]]],
  [3, 30, [[3, 30000001, 3], [1, 2, 50_000]]],
  [4, 68, [[3, 30000001, 5], [3, 30000008, 30]], 2],
  [5, 128, [[3, 30000005, 1], [3, 30000007, 10]], 2],
  [6, 328, [[3, 30000029, 1], [3, 30000013, 3]], 3],
];
/** The rounds of an activity follow each other, all alike. */
export const chargeStages: ChargeStageConfig = [5, [1, 2, 3].map(round => [round, goals] as const)];

// biome-ignore format: a row each
export const chargeDays: ChargeDaysConfig = [0, [
  [1, 1, [[1, 1, 60], [3, 30000002, 10]]],
  [2, 2, [[3, 30000001, 2], [3, 30000008, 20]]],
  [3, 3, [[3, 30000001, 3], [3, 30000007, 5]]],
  [4, 5, [[3, 30000005, 1], [3, 30000001, 5]]],
  [5, 7, [[3, 30000029, 1], [3, 30000013, 2]]],
]];
