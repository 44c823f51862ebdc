import { num } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Everything that a shop may ever offer. */
export const ShopWareTable = defineTable('ShopWareTable', {
  /** In `ShopItemTable`. */
  id: num,
  /** `ShopType` */
  shopType: num,
  /** The slot in which it is offered, from 1. */
  grid: num,
  /** The stage of the adventure that the player must have passed; 0 is none. */
  stageGate: num,
});
