import type { DailyGiftConfig, GiftDay } from './dailyGifts';

// What the world offers and the preview shows. Goods ids are 1000 + the price in yuan.

// biome-ignore format: a row each
const days: readonly GiftDay[] = [
  [1, [[1, 1, 300]]],
  [2, [[3, 30000001, 2], [3, 30000002, 10]]],
  [3, [[1, 1, 80], [3, 30000008, 20]]],
  [4, [[3, 30000001, 3], [3, 30000007, 10]]],
  [5, [[1, 1, 80], [3, 30000003, 5]]],
  [6, [[3, 30000001, 3], [3, 30000002, 30]]],
  [7, [[1, 1, 200], [3, 30000001, 5], [3, 30000005, 1]]],
];

// biome-ignore format: a row each
const largeDays: readonly GiftDay[] = [
  [1, [[1, 1, 680]]],
  [2, [[3, 30000001, 5], [3, 30000013, 2]]],
  [3, [[1, 1, 200], [3, 30000008, 50]]],
  [4, [[3, 30000001, 5], [3, 30000007, 30]]],
  [5, [[1, 1, 200], [3, 30000014, 3]]],
  [6, [[3, 30000001, 5], [3, 30000013, 3]]],
  [7, [[1, 1, 500], [3, 30000001, 10], [3, 30000029, 1]]],
];

// biome-ignore format: a row each
const festivalDays: readonly GiftDay[] = [
  [1, [[1, 1, 60]]],
  [2, [[3, 30000001, 1], [3, 30000002, 5]]],
  [3, [[1, 1, 60], [3, 30000019, 1]]],
  [4, [[3, 30000001, 1], [3, 30000002, 10]]],
  [5, [[1, 1, 100], [3, 30000019, 2]]],
];

export const dailyGift: DailyGiftConfig = [0, days, 1030];
export const largeDailyGift: DailyGiftConfig = [0, largeDays, 1098];
export const festivalDailyGift: DailyGiftConfig = [0, festivalDays, 1006];
