import { drawItem } from '../drawItem';
import type { ExploreConfig, ExploreData } from './explore';

export const sampleExplore: ExploreConfig = {
  t_const: {
    creepid: [41000901, 41000904, 41000908, 41000912, 41000915, 41000919],
    cost: [drawItem],
    guaranteeTimes: [30, 50],
  },
  limitPool: [
    { index: 1, rewards: [[3, 34200005, 1]], name: '限定', count: 1 },
    { index: 2, rewards: [[3, 30800401, 20]], name: '限定', count: 2 },
    { index: 3, rewards: [[3, 34200004, 1]], name: '稀有', count: 5 },
    { index: 4, rewards: [[3, 30000291, 1]], name: '稀有', count: 5 },
  ],
  rewardPool: [
    { rewards: [[1, 2, 3000]] },
    { rewards: [[3, 30000001, 1]] },
    { rewards: [[3, 30000007, 5]] },
    { rewards: [[3, 30000022, 5]] },
    { rewards: [[3, 30000002, 1]] },
    { rewards: [[3, 30000008, 10]] },
    { rewards: [[1, 1, 20]] },
  ],
};

export const sampleExploreData: ExploreData = { count: 12, limitGot: [[3, 2]] };
