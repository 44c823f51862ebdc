import type { Thing } from '../../bag/item/ItemTable';

/** How the server configures the activity. */
export interface DraftConfig {
  t_const: DraftRules;
}

export interface DraftRules {
  /** What a run brings, by its victories, from 0 on. */
  winRewards: readonly (readonly Thing[])[];
  /** Tickets that can be bought in a day. */
  buyLimit: number;
  /** Tickets that everybody has each day. */
  freeTimes: number;
}

/** What the world offers and the preview shows. */
// biome-ignore format: a row each
export const sampleDraft: DraftConfig = {
  t_const: {
    winRewards: [
      [[1, 2, 10_000]],
      [[1, 2, 20_000], [3, 30000002, 5]],
      [[1, 2, 30_000], [3, 30000002, 10], [3, 30000007, 5]],
      [[1, 2, 50_000], [1, 1, 50], [3, 30000007, 10]],
      [[1, 2, 80_000], [1, 1, 100], [3, 30000007, 15], [3, 30000001, 1]],
      [[1, 2, 120_000], [1, 1, 150], [3, 30000007, 20], [3, 30000001, 2]],
      [[1, 2, 160_000], [1, 1, 200], [3, 30000007, 30], [3, 30000001, 3], [3, 30000136, 5]],
      [[1, 2, 200_000], [1, 1, 300], [3, 30000007, 50], [3, 30000001, 5], [3, 30000136, 10]],
    ],
    buyLimit: 3,
    freeTimes: 2,
  },
};
