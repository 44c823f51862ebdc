import type { DayCardConfig, PrivilegeCardConfig } from './cards';

// What the world offers and the preview shows. Goods ids are 1000 + the price in yuan.

const HOUR = 3600;

// biome-ignore format: a card each
export const monthCard: DayCardConfig = [1030, 30, [[1, 1, 300], [3, 30000001, 2]], [[1, 1, 100]], 2 * HOUR];
// biome-ignore format: a card each
export const weekCard: DayCardConfig = [
  1006, 7, [[1, 1, 60], [3, 30000002, 10]], [[1, 1, 30], [3, 30000008, 10]], HOUR, 50,
];
// biome-ignore format: a card each
export const privilegeCard: PrivilegeCardConfig = [
  1068, [[1, 1, 680], [3, 30000005, 1]], 4 * HOUR, 100, [[1, 1, 120], [3, 30000002, 5]],
];
// biome-ignore format: a card each
export const dailyGift: PrivilegeCardConfig = [0, [], 0, 0, [[1, 2, 10_000], [3, 30000002, 2]]];
// biome-ignore format: a card each
export const riverCard: DayCardConfig = [1030, 30, [[1, 1, 300]], [[3, 30000021, 50], [3, 30000028, 2]], 0, 0, 0, 200];
// biome-ignore format: a card each
export const caveCard: DayCardConfig = [
  1098, 30, [[1, 1, 980], [3, 30000001, 5]], [[1, 1, 50], [3, 30000007, 3]], 2 * HOUR, 50, 2,
];
