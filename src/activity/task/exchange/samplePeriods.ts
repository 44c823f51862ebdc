import type { PeriodExchangeConfig } from './periodExchange';

const SUMMON = 30000001;
const PILL = 30000002;
const LOTUS = 30000351;

/** What the world offers and the preview shows. */
// biome-ignore format: an offer each
export const samplePeriods: PeriodExchangeConfig = [
  5,
  [
    [1, [
      [1, [[3, SUMMON, 1]], [[3, LOTUS, 5], [1, 2, 10_000]], 5],
      [2, [[3, 30000003, 2]], [[3, LOTUS, 8]], 3],
      [3, [[3, 30000291, 5]], [[3, LOTUS, 10], [3, PILL, 5]], 2],
      [4, [[3, PILL, 5]], [[1, 2, 20_000]], 10],
    ]],
    [2, [
      [11, [[3, 34200004, 1]], [[3, LOTUS, 4], [1, 2, 10_000]], 5],
      [12, [[3, 30000008, 50]], [[3, LOTUS, 5]], 5],
      [13, [[3, PILL, 5]], [[1, 2, 20_000]], 10],
    ]],
    [3, [
      [21, [[3, SUMMON, 5]], [[3, LOTUS, 20], [3, PILL, 10]], 2],
      [22, [[3, 30000137, 5]], [[3, LOTUS, 8]], 5],
      [23, [[3, PILL, 5]], [[1, 2, 20_000]], 10],
    ]],
  ],
];
