import type { TeamIdleConfig } from './teamIdle';

/** What the world offers and the preview shows. */
export const sampleTeamIdle: TeamIdleConfig = [
  [
    [[1, 2, 1000], 60],
    [[3, 30000002, 1], 600],
    [[3, 30000008, 5], 600],
    [[1, 1, 10], 3600],
  ],
  [100, 110, 125, 140, 160].map((percent, i) => [i + 1, 0, percent] as const),
  8 * 3600,
  600,
];
