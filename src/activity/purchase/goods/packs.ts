import type { Thing } from '../../../bag/item/ItemTable';

/** Of a week or a month, the configuration is a list of them. Each has goods of its own. */
export type TimedPack = readonly [
  goodsId: number,
  rewards: readonly Thing[],
  limit: number,
  needs: readonly [level?: number, openDays?: number],
  code: number,
];

export interface TimedPackData {
  received?: readonly { code: number; times: number }[];
}

/** Goods tell them apart. */
export type RoundPack = readonly [goodsId: number, rewards: readonly Thing[], limit: number];

/** Each round has packs of its own. */
export type RoundPackConfig = readonly [
  days: number,
  rounds: readonly (readonly [round: number, packs: readonly RoundPack[]])[],
];

export interface RoundPackData {
  /** By goods. */
  received?: readonly { id: number; num: number }[];
}

/** Sold for money or for other things; without either it is free. */
export interface ShopGift {
  id: number;
  name: string;
  limitNum: number;
  goodsId?: number;
  costs?: readonly Thing[];
  rewards: readonly Thing[];
}

export interface GiftShopConfig {
  gifts: readonly ShopGift[] | { readonly [id: string]: ShopGift };
}

export interface GiftShopData {
  /** How often the player has had each. */
  giftMap?: readonly { id: number; num: number }[];
}

export interface GiftTaken {
  id: number;
}

export const isFreeGift = ({ goodsId, costs }: ShopGift): boolean => !goodsId && !costs?.length;
