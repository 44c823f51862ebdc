import type { Thing } from '../../bag/item/ItemTable';
import { json, num, unread } from '../../core/tables/columns';
import { defineListTable, type RowOf } from '../../core/tables/defineTable';

/** 铸魂: the steps of a hero's soul casting. `SoulCastState.rowAt` finds one. */
export const SoulCastTable = defineListTable('SoulCastTable', {
  /** In `HeroTable`. */
  code: num,
  /** The stage that it leads to: six for each finished realm, and one for each element of the present one. */
  transformLevel: num,
  costs: json<readonly Thing[]>(),
  _: unread(2),
  /** Of a breakthrough: the skills of which one can be chosen. */
  talentChoices: json<readonly number[]>(),
  attrs: json<readonly (readonly [id: number, value: number])[]>(),
  /** Of the hero from then on; 0 leaves it as it is. */
  quality: num,
  /** 0 casts an element, 1 breaks through to the next realm. */
  kind: num,
});
export type SoulCastRow = RowOf<typeof SoulCastTable>;
