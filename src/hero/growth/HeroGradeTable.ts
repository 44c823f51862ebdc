import type { Thing } from '../../bag/item/ItemTable';
import { json, num } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** 品阶: the grades, in ascending order. Each lifts the highest level that a hero can reach. */
export const HeroGradeTable = defineTable('HeroGradeTable', {
  /** The grade that it leads to. */
  id: num,
  /** The level at which a hero of the grade below is due for it, and can't pass. */
  level: num,
  cost: json<readonly Thing[]>(),
  /** In ten-thousandths of the attribute whose id is 600 less. */
  attrs: json<readonly (readonly [id: number, value: number])[]>(),
});
export type HeroGradeRow = RowOf<typeof HeroGradeTable>;
