import type { Thing } from '../../../bag/item/ItemTable';

/** Gifts for players who come by a link. */
export type LinkGift = readonly [id: number, rows: readonly (readonly [id: number, rewards: readonly Thing[]])[]];

export interface LinkGiftData {
  /** Ids of what was claimed. */
  received?: readonly number[];
}

export interface LinkGiftClaim {
  kind: 1;
  id: number;
}

export const QQ_GIFT = 1;

// biome-ignore format: a row
export const sampleLinkGifts: readonly LinkGift[] = [[QQ_GIFT, [[1, [[1, 1, 100], [3, 30000001, 2], [1, 2, 20000]]]]]];
