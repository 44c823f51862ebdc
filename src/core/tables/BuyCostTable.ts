import { costs, num } from './columns';
import { defineListTable, type RowOf } from './defineTable';

/** What the first, second, third … purchase of something costs. */
export const BuyCostTable = defineListTable('BuyCostTable', {
  /** Feature id */
  kind: num,
  /** 1 for the first purchase. */
  num,
  /** The first entity is the price. */
  costs,
});

export type BuyCostRow = RowOf<typeof BuyCostTable>;
