import type { Thing } from '../../bag/item/ItemTable';
import { json, num, unread } from '../../core/tables/columns';
import { defineListTable, type RowOf } from '../../core/tables/defineTable';

/** 潜能: what a hero at its last star can still train. `HeroModule.potentialRow` finds a row. */
export const HeroPotentialTable = defineListTable('HeroPotentialTable', {
  /** In `HeroTable`. */
  code: num,
  level: num,
  /** The first one is for one training. */
  trainCost: json<readonly Thing[]>(),
  /** Attributes and how far each can be trained. The hero keeps its progress by their place here, from 1. */
  potentialAttrs: json<readonly (readonly [id: number, cap: number])[]>(),
  _: unread(),
  /** The first one leads to the next level. None at the last one. */
  levelUpCost: json<readonly Thing[]>(),
  /** What the level itself gives. */
  bonusAttrs: json<readonly (readonly [id: number, value: number])[]>(),
});
export type HeroPotentialRow = RowOf<typeof HeroPotentialTable>;
