import { num, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** What a shop sells. Goods of the two staged kinds may wait until the player has passed a stage of the adventure. */
export enum ShopWareKind {
  Common = 1,
  Staged = 2,
  StagedDrop = 4,
  Drop = 5,
}

export const ShopTable = defineTable('ShopTable', {
  /** `ShopType` */
  shopType: num,
  /** `ShopWareKind` */
  goodsKind: num,
  spare3: unread(3),
  /** How often a day an advert pays for new goods. */
  adRefreshMax: num,
});
