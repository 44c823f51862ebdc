import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';

/** The configuration is a list of them: something that a player can have for other things, so many times. */
export type ExchangeOffer = readonly [
  id: number,
  rewards: readonly Thing[],
  /** A gift costs nothing of the first one: [[1, 1, 0]]. */
  costs: readonly Thing[],
  limit: number,
  title?: string,
  /** In place of the rewards and the limit, where they are shown. */
  shownRewards?: readonly Thing[],
  shownLimit?: number,
];

export interface ExchangeData {
  /** How often the player has had each. */
  received?: readonly { code: number; times: number }[];
}

export interface Exchange {
  id: number;
  /** How often. */
  num: number;
}

export const timesExchanged = ([id]: ExchangeOffer, data: ExchangeData | undefined): number =>
  listOf(data?.received).find(({ code }) => code === id)?.times ?? 0;

export const isGift = ([, , [cost]]: ExchangeOffer): boolean => !cost?.[2];

/** Some shops have their offers behind tabs. The last element is the tab's caption. */
export type ExchangeTab = readonly [offers: readonly ExchangeOffer[], ...reserved: unknown[], caption: string];
