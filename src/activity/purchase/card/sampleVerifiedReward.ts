import type { VerifiedReward } from './verifiedReward';

/** What the world offers and the preview shows: to everybody. */
export const sampleVerifiedReward: readonly VerifiedReward[] = [
  [
    1,
    0,
    [
      [1, 1, 300],
      [3, 30000001, 5],
      [3, 30000005, 3],
      [1, 2, 50000],
    ],
    0,
    0,
  ],
];
