import { costs, num, numbers, rewards, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** What the player needs before they may buy something. What has any other condition can't be bought. */
export enum ShopUnlockType {
  None = 0,
  Level = 1,
  Vip = 2,
}

/** After what time the server counts purchases anew. */
export enum ShopLimitType {
  Unlimit = 0,
  Daily = 1,
  Week = 2,
  Month = 3,
  Year = 4,
  Career = 5,
  /** A season of the season war. */
  Qualifying = 6,
}

/** All goods, whichever shop has them. */
export const ShopItemTable = defineTable('ShopItemTable', {
  id: num,
  /** `ShopType` */
  kind: num,
  spare3: unread(),
  name: text,
  /** Of one purchase. The first thing is shown. */
  reward: rewards,
  /** The first entity is the price. */
  costList: costs,
  spare7: unread(),
  /** `ShopUnlockType`, as the only element. */
  unlock: numbers(),
  unlockValue: num,
  /** `ShopLimitType`, and how many may be bought in that time. */
  limit: numbers(2),
  /** Not 0: `discount` counts. */
  discounted: num,
  spare13: unread(4),
  /** Percent of the full price. 0 is the full price too. */
  discount: num,
  spare18: unread(4),
  /** Not 0: the goods shine. */
  effect: num,
});
export type ShopItemRow = RowOf<typeof ShopItemTable>;
