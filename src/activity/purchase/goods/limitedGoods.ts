import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import type { OpenCondition } from '../../../core/open/FunctionOpenMgr';

/** The configuration of a shop is a list of them: something that a player can have a few times. */
export type LimitedGoods = readonly [
  id: number,
  /** Of `PayGoodsModule`, or 0 for a gift. */
  goodsId: number,
  rewards: readonly Thing[],
  limit: number,
  reserved?: unknown,
  title?: string,
  /** Only players who meet it see the row. */
  condition?: OpenCondition | readonly [],
  /** Of heroes and skins, which the first reward names. They are shown in a large picture. */
  skin?: number,
  picture?: string,
  tag?: string,
];

export interface GoodsData {
  /** How often the player has had each. */
  giftL?: readonly { code: number; times: number }[];
}

/** Of a gift. */
export interface GoodsClaim {
  code: number;
}

export const timesTaken = ([id]: LimitedGoods, data: GoodsData | undefined): number =>
  listOf(data?.giftL).find(({ code }) => code === id)?.times ?? 0;
