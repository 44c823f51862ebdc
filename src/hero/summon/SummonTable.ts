import { costs, num, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** Ways to draw heroes. */
export const SummonTable = defineTable('SummonTable', {
  code: num,
  /** `SummonPoolType` */
  kind: num,
  /** Rows of one pool that belong together: one draw and ten. */
  subType: num,
  drawCount: num,
  name: text,
  cost: costs,
  /** For those who can't pay `cost`. */
  altCost: costs,
});
export type SummonRow = RowOf<typeof SummonTable>;
