import type { Thing } from '../../bag/item/ItemTable';
import { json, num } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** With each new star a hero gets the next code of its line. */
export const HeroStarTable = defineTable('HeroStarTable', {
  /** In `HeroTable`. */
  code: num,
  /** 0: the line ends here. */
  nextCode: num,
  /** The player's, before the red dot shows. */
  level: num,
  /** To the next code. The first one is the hero's own material. */
  costs: json<readonly Thing[]>(),
  /** What this star gives, in ten-thousandths of the attribute whose id is 600 less. */
  upAttrs: json<readonly (readonly [id: number, value: number])[]>(),
});
export type HeroStarRow = RowOf<typeof HeroStarTable>;
