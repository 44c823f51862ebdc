import type { FreeGiftConfig } from './freeGifts';

// What the world offers and the preview shows. Goods ids are 1000 + the price in yuan.

// biome-ignore format: a row each
export const dailyGifts: FreeGiftConfig = {
  t_gifts: [
    { g_id: 1, rewards: [[1, 1, 20], [1, 2, 10_000]] },
    { g_id: 2, s_id: 1098, name: '七日畅领礼包', rewards: [[1, 1, 980], [3, 30000001, 10]] },
    { g_id: 3, s_id: 1006, name: '每日修炼礼包', rewards: [[1, 1, 60], [3, 30000002, 10]] },
    { g_id: 4, s_id: 1006, name: '每日强化礼包', rewards: [[1, 1, 60], [3, 30000008, 20]] },
    { g_id: 5, s_id: 1030, name: '每日召唤礼包', rewards: [[1, 1, 300], [3, 30000001, 3]] },
  ],
  t_const: { specialId: 2, freeIds: [3, 4, 5] },
};
