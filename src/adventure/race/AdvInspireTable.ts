import { json, num } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** How much the player's team can be inspired. */
export const AdvInspireTable = defineTable('AdvInspireTable', {
  level: num,
  /** All that the team has on this level. */
  attrs: json<readonly (readonly [attr: number, value: number])[]>(),
  /** For this level alone, after the one before. All levels are paid with the same item. */
  costs: json<readonly (readonly [kind: number, code: number, num: number])[]>(),
});
