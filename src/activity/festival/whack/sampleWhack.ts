import type { Thing } from '../../../bag/item/ItemTable';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import type { WhackConfig, WhackData } from './whack';

/** `mallet` is the item that each hit takes. */
export function whackConfig(mallet: number): WhackConfig {
  const mallets = (num: number): Thing => [EntityType.Item, mallet, num];
  return {
    t_const: {
      cost: [mallets(1)],
      queenNeed: 20,
      kingNeed: 40,
      queenHp: 5,
      kingHp: 10,
      linkActId: EATYE.Act122,
      previewA: [[1, 1, 100], [3, 30000001, 1], mallets(5)], // biome-ignore format: things
      previewB: [[1, 1, 300], [3, 30000001, 3], mallets(10)], // biome-ignore format: things
    },
    t_gifts: [
      { g_id: 1, cost: [[1, 1, 60]], name: '木槌礼包', icon: 'bag', rewards: [mallets(10), [1, 2, 20_000]] },
      { g_id: 2, cost: [[1, 1, 150]], name: '金槌礼包', icon: 'chest', rewards: [mallets(25), [3, 30000001, 1]] },
    ],
  };
}

export const sampleWhack = whackConfig(30000620);

/** Some holes are empty, and the queen is there. */
export const sampleWhackData: WhackData = {
  map: [2, 5, 9, 11, 14, 19, 26, 30, 33, 36].reduce((mask, hole) => mask + 2 ** hole, 0),
  queenProgress: 20,
  kingProgress: 33,
  bossDamage: 2,
  giftMap: [[1, 4_000_000_000]],
};
