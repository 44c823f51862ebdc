import type { Thing } from '../../../bag/item/ItemTable';
import type { TreeConfig } from './treeCare';

// What the world offers and the preview shows.

const goals: readonly (readonly [score: number, ...Thing[]])[] = [
  [500, [1, 1, 50]],
  [2500, [3, 30000001, 3]],
  [6000, [3, 30000008, 30]],
  [15_000, [3, 30000005, 1]],
  [30_000, [1, 1, 300], [3, 30000001, 5]],
];

const tree = (muckItem: number): TreeConfig => ({
  t_const: { careMax: 6, stageScores: [2500, 15_000], muckItem },
  growthGoals: goals.map(([num, ...rewards], i) => ({ id: i + 1, num, rewards })),
  gifts: [
    {
      id: 1,
      productId: 1006,
      unlockScore: 0,
      limit: 2,
      name: '嫩芽礼包',
      rewards: [
        [3, muckItem, 20],
        [1, 1, 60],
      ],
    },
    {
      id: 2,
      productId: 1030,
      unlockScore: 2500,
      limit: 1,
      name: '繁花礼包',
      rewards: [
        [3, muckItem, 60],
        [1, 1, 300],
      ],
    },
  ],
});

/** By activity. */
export const trees: { readonly [id: number]: TreeConfig } = {
  363: tree(30000670),
  4363: tree(30000670),
  1363: tree(30000671),
  5363: tree(30000672),
  2363: tree(30000673),
  3363: tree(30000674),
};
