import type { Thing } from '../../bag/item/ItemTable';
import { json, num } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

export const HeroSkinTable = defineTable('HeroSkinTable', {
  /** In `HeroModelTable` too. */
  code: num,
  attrs: json<readonly (readonly [id: number, value: number])[]>(),
  /** What it costs to unlock. */
  costs: json<readonly Thing[]>(),
  /** Whose skin it is. */
  heroKind: num,
  /** Points for the handbook. */
  bookScore: num,
  quality: num,
  /** 0: the game doesn't show it yet. */
  isShow: num,
  /** The hero has it while it wears the skin. */
  skill: num,
});
export type HeroSkinRow = RowOf<typeof HeroSkinTable>;
