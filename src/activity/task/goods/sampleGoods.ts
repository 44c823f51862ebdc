import { FeatureId } from '../../../data/FeatureId';
import type { GoodsRow } from './goodsJump';

// What the world offers and the preview shows.

export const sampleGoods: readonly GoodsRow[] = [
  [1, [10007], FeatureId.TimeSpaceShop],
  [2, [10001, 10002, 10003, 10004, 10005, 10006]],
];
