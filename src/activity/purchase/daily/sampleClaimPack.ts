import type { ClaimPackConfig } from './claimPack';

/** What the world offers and the preview shows: for 6 yuan, among others, all that it takes to call a hero. */
// biome-ignore format: a row each
export const sampleClaimPack: ClaimPackConfig = [1006, [
  [1, [[3, 30800401, 50], [1, 1, 60], [3, 30000001, 5], [3, 30000002, 20]]],
  [2, [[1, 1, 100], [1, 2, 100_000], [3, 30000001, 5], [3, 30000007, 10]]],
  [3, [[3, 30000005, 1], [1, 1, 200], [3, 30000001, 10], [3, 30000008, 30]]],
]];
