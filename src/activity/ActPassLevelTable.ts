import type { Thing } from '../bag/item/ItemTable';
import { json, num } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';

/** Levels of the honour pass and its variants, in the order in which they are reached. */
export const ActPassLevelTable = defineTable('ActPassLevelTable', {
  /** Shown as the level, and named by claims. */
  code: num,
  level: num,
  /** Experience that leads here, from the beginning on. */
  exp: num,
  /** Of these only the first one counts. */
  freeReward: json<readonly Thing[]>(),
  /** A fourth number marks things that shine. */
  paidRewards: json<readonly (readonly [...Thing, shines?: number])[]>(),
  /** Not 0: the window shows its hero to whoever comes near. */
  showcase: num,
  heroId: num,
  /** The activity. */
  actCode: num,
});
export type ActPassLevel = RowOf<typeof ActPassLevelTable>;
