import type { DayReward } from './dayRewards';
import type { LevelReward } from './levelRewards';

// What the world offers and the preview shows.

// biome-ignore-start format: a row each
export const sampleLevels: readonly LevelReward[] = [
  [5, [[1, 1, 50]]],
  [10, [[3, 30000001, 2]]],
  [
    20,
    [
      [1, 1, 100],
      [3, 30000002, 10],
    ],
  ],
  [30, [[3, 30000005, 1]]],
  [
    40,
    [
      [1, 1, 200],
      [3, 30000001, 5],
    ],
  ],
  [
    50,
    [
      [1, 1, 200],
      [3, 30000003, 5],
      [3, 30000008, 20],
    ],
  ],
  [
    60,
    [
      [1, 1, 300],
      [1, 2, 500_000],
      [3, 30000001, 10],
      [3, 30000005, 3],
    ],
  ],
];

export const sampleDays: readonly DayReward[] = [
  [1201, [1], [[1, 2, 5000]]],
  [1202, [2], [[3, 30000002, 5]]],
  [1203, [3], [[1, 1, 50]]],
  [1204, [4], [[3, 30000008, 20]]],
  [1205, [5], [[3, 30000003, 2]]],
  [1206, [6], [[1, 1, 80]]],
  [1207, [7], [[3, 30000001, 10]]],
];
// biome-ignore-end format: a row each
