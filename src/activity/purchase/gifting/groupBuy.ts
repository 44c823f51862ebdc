import type { Thing } from '../../../bag/item/ItemTable';
import type { PlayerBrief } from '../../../net/records/PlayerBrief';

/** From so many players on it costs so many ten-thousandths of its price. */
export type GroupTier = readonly [players: number, discount: number];

/** Costs less the more players have joined. */
export type MainGift = readonly [
  code: number,
  /** Without a discount; the first counts. */
  price: readonly Thing[],
  rewards: readonly Thing[],
  limit: number,
  tiers: readonly GroupTier[],
];

/** Sold once enough players have joined. */
export type GroupGift = readonly [
  code: number,
  /** Of `PayGoodsModule`, or 0 when it costs things. */
  goodsId: number,
  rewards: readonly Thing[],
  limit: number,
  players: number,
  costs: readonly Thing[],
  title: string,
];

export type GroupBuyConfig = readonly [MainGift, readonly GroupGift[]];

/** Of a player whose head is shown. */
export type MemberHead = Pick<PlayerBrief, 'avatar'> & Partial<PlayerBrief>;

export interface GroupBuyData {
  /** Players who have joined. */
  groupCount?: number;
  memberHeads?: readonly MemberHead[];
  /** How often the player has bought each gift, by its code. */
  received?: { readonly [code: number]: number };
}

/** What is paid with things. */
export interface GroupPurchase {
  /** 1 is the main gift. */
  oper: 1 | 2;
  code: number;
}

export const FULL_PRICE = 10_000;

export const discountFor = (tiers: readonly GroupTier[], players: number): number =>
  Math.max(0, Math.min(FULL_PRICE, ...tiers.filter(([from]) => from <= players).map(([, discount]) => discount)));

/** 8000 is 8折, 8500 is 85折. */
export function discountText(discount: number): string {
  const percent = Math.ceil((100 * discount) / FULL_PRICE);
  return `${percent % 10 ? percent : percent / 10}折`;
}

export function mainPrice([, [[kind, code, full] = [0, 0, 0]], , , tiers]: MainGift, players: number): Thing {
  return [kind, code, Math.ceil((full * discountFor(tiers, players)) / FULL_PRICE)];
}

export const timesBought = (code: number, data: GroupBuyData | undefined): number => data?.received?.[code] ?? 0;

/** Those that the next players unlock together. */
export function nextGifts(gifts: readonly GroupGift[], joined: number): GroupGift[] {
  const next = gifts.find(([, , , , players]) => players > joined)?.[4];
  return gifts.filter(([, , , , players]) => players === next);
}
