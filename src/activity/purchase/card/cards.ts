import type { Thing } from '../../../bag/item/ItemTable';

/** What a card brings on top of its rewards. */
export interface Perks {
  /** How much longer income is collected while the player is away, in seconds. */
  idleTime: number;
  /** More of that income, in thousandths. */
  idleRate: number;
  /** More attempts in the caves, each day. */
  attempts: number;
  /** What souls teach at the river, in hundredths: 200 is twice as much as usual. */
  factor: number;
}

/** It lasts for some days, and gives something on each of them. */
export type DayCardConfig = readonly [
  goodsId: number,
  days: number,
  /** At once. */
  rewards: readonly Thing[],
  daily: readonly Thing[],
  idleTime?: Perks['idleTime'],
  idleRate?: Perks['idleRate'],
  attempts?: Perks['attempts'],
  factor?: Perks['factor'],
];

export interface DayCardData {
  /** When it was bought, in server seconds. */
  buyDt?: number;
  /** Today's reward has been claimed. */
  giftDt?: number;
}

/** Bought once, it lasts for good. */
export type PrivilegeCardConfig = readonly [
  goodsId: number,
  rewards: readonly Thing[],
  idleTime: Perks['idleTime'],
  idleRate: Perks['idleRate'],
  daily: readonly Thing[],
];

export interface PrivilegeCardData {
  isBuy?: boolean;
  isGift?: boolean;
}

/** A card as the player has it. */
export interface Card extends Perks {
  id: number;
  goodsId: number;
  /** At once, when it is bought. */
  rewards: readonly Thing[];
  /** Each day. */
  daily: readonly Thing[];
  /** For which it is sold; 0 for one that lasts for good. */
  days: number;
  /** With today. */
  daysLeft: number;
  isActive: boolean;
  /** Today. */
  isClaimed: boolean;
}
