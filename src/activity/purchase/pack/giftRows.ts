import type { GiftRow } from './tabGifts';

/** What the world offers and the preview shows. */
// biome-ignore format: a row each
export const giftRows: readonly GiftRow[] = [
  [1, 1006, '小试牛刀', [[1, 1, 60], [3, 30000001, 3], [3, 30000002, 20]], 0, '', '', 5],
  [2, 1030, '锦上添花', [[1, 1, 300], [3, 30000001, 10], [3, 30000005, 2], [3, 30000008, 20]], 0, '', '', 8],
  [3, 1068, '满载而归', [[1, 1, 680], [3, 30000001, 20], [3, 30000005, 5], [3, 30000007, 30], [3, 30800401, 50]], 0, '', '', 10],
];

/** The first one names the picture for all. */
export const offerRows: readonly GiftRow[] = giftRows.map(([code, goodsId, name, rewards]) => {
  return [code, goodsId, name, rewards, 0, 'banner_spring_market'];
});
