/*
 * Offers the goods rows as Act111, with an empty object as data and nothing to do or buy.
 */
import type { GoodsRow } from '../../../src/activity/task/goods/goodsJump';
import { sampleGoods } from '../../../src/activity/task/goods/sampleGoods';
import { EATYE } from '../../../src/data/EATYE';
import { offer } from './activity';

offer<readonly GoodsRow[], object>(EATYE.Act111, { config: sampleGoods, dataOf: () => ({}) });
