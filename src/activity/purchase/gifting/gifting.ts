import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import type { MemberHead } from './groupBuy';

/** A place in the shop of one gift: it always has something from its pool. */
export type GiftSlot = readonly [slotId: number, poolId: number, giftId: number];

/** The player gives the item, or pays the price. */
export type Gift = readonly [id: number, price: readonly Thing[], item: readonly Thing[]];

export type PackGoods = readonly [
  id: number,
  price: readonly Thing[],
  rewards: readonly Thing[],
  reserved: unknown,
  limit: number,
  /** Numbers of texts, from 1. */
  slogans: number | readonly number[],
  /** Thousandths of a tenth of the full price: 7500 is 7折. */
  discount: number,
  /** Other than 0 it shines. */
  quality?: number,
];

export type GiftingConfig = readonly [
  readonly [slots: readonly GiftSlot[], reserved: unknown, gifts: readonly Gift[]],
  reserved: unknown,
  slogans: readonly string[],
  pools: readonly (readonly [id: number, goods: readonly PackGoods[]])[],
];

export interface GiftingData {
  /** What each place has now, and how often the player has bought it. */
  slots?: readonly { slotId: number; id: number; num: number }[];
  /** Given last: its shop is open. */
  giftId: number;
  /** So often the player can give it again for nothing. */
  freeGives?: number;
  buyLog?: readonly (readonly [buyer: string, rewards: readonly Thing[]])[];
  memberHeads?: readonly MemberHead[];
}

export type GiftingAction =
  | { oper: 1; slotId: number }
  /** Given from the bag (2) or for its price (1); without either it is free. */
  | { oper: 2; giftId: number; giveType?: 1 | 2 };

export interface PackRow {
  slotId: number;
  id: number;
  cost: readonly Thing[];
  rewardItem: readonly Thing[];
  /** So often it can still be bought. */
  limitNum: number;
  /** Tenths of the full price. */
  discount: number;
  quality: number;
  slogans: readonly string[];
}

export const goodsIn = ([, , , pools]: GiftingConfig, poolId: number): readonly PackGoods[] =>
  pools.find(([id]) => id === poolId)?.[1] ?? [];

/** What is on sale for who has given the present gift. */
export function packRows(config: GiftingConfig, data: GiftingData): PackRow[] {
  const [[slots], , texts] = config;
  return slots.flatMap(([slotId, poolId, giftId]) => {
    const sold = giftId === data.giftId && listOf(data.slots).find(slot => slot.slotId === slotId);
    const goods = sold && goodsIn(config, poolId).find(([id]) => id === sold.id);
    if (!goods) return [];
    const [id, cost, rewardItem, , limit, numbers, discount, quality = 0] = goods;
    const slogans = [numbers].flat().flatMap(number => texts[number - 1] ?? []);
    const limitNum = limit - sold.num;
    return { slotId, id, cost, rewardItem, limitNum, discount: Math.floor(discount / 1000), quality, slogans };
  });
}
