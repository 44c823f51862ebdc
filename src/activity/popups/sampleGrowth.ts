import type { GrowthConfig, GrowthData } from './growth';

const config: GrowthConfig = {
  gifts: [
    {
      id: 1,
      productId: 1006,
      unlockScore: 0,
      limit: 2,
      name: '嫩芽礼包',
      rewards: [
        [3, 30000001, 1],
        [1, 1, 60],
      ],
    },
    { id: 2, productId: 1030, unlockScore: 100, limit: 1, name: '繁花礼包', rewards: [[3, 30000001, 5]] },
    { id: 3, productId: 1068, unlockScore: 500, limit: 1, name: '硕果礼包', rewards: [[3, 30000005, 3]] },
  ],
  growthGoals: [100, 200, 400, 800].map((num, i) => ({ id: i + 1, num, rewards: [[1, 1, num]] })),
};
const data: GrowthData = { score: 220, bought: [[2, 1]], proRwd: 1 };

/** An activity in which the player has got some way. */
export const sampleGrowth = [900_002, config, data] as const;
