import { EATYE } from '../../../data/EATYE';
import type { FeedConfig, FeedGoal } from './feeding';

// What the world offers and the preview shows.

// biome-ignore format: a row each
const goals: readonly FeedGoal[] = [
  [1, 30, [[1, 1, 100]]],
  [2, 80, [[3, 30000001, 5]]],
  [3, 150, [[3, 30000005, 1]]],
  [4, 250, [[3, 30000001, 10]]],
  [5, 400, [[3, 30000029, 1]]],
];

const feast = (...foods: number[]): FeedConfig => [foods.map(code => [code] as const), goals];

/** By activity. */
export const feasts: { readonly [id: number]: FeedConfig } = {
  [EATYE.Act18]: feast(30000600, 30000601, 30000602, 30000603, 30000604),
  [EATYE.Act1018]: feast(30000605, 30000606, 30000607),
  [EATYE.Act3018]: feast(30000608, 30000609, 30000610, 30000611),
};
