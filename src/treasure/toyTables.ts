import type { Thing } from '../bag/item/ItemTable';
import { json, num, text, unread } from '../core/tables/columns';
import { defineListTable, defineTable, type RowOf } from '../core/tables/defineTable';

export type Attr = readonly [id: number, value: number];

/** Treasures. Each has a row for every number of stars. */
export const ToyTable = defineTable('ToyTable', {
  code: num,
  name: text,
  /** Shared by all stars of a treasure. */
  subType: num,
  /** Those that players see. They decide about its random attributes, too. */
  stars: num,
  _: unread(),
  icon: text,
  desc: text,
  quality: num,
  baseAttrs: json<readonly Attr[]>(),
  __: unread(3),
  /** Points in the handbook; without any it isn't shown there. */
  bookScore: num,
  /** What it becomes with its next star; 0 at the last one. */
  nextCode: num,
  /** Of the next star: other treasures. */
  cost: json<readonly Thing[]>(),
  /** Whose treasure it is; 0 is everybody's. */
  exclusiveHeroKind: num,
  /** For that hero only. */
  exclusiveAttrs: json<readonly Attr[]>(),
  skills: json<readonly number[]>(),
  /** Name and value as they are shown. */
  extraAttrs: json<readonly (readonly [name: string, value: string])[]>(),
  /** A large picture. */
  showIcon: text,
  /** By which `ToyListTable` asks for it. */
  materialClass: num,
});
export type ToyRow = RowOf<typeof ToyTable>;

/** Random attributes. */
export const ToyExtTable = defineTable('ToyExtTable', {
  code: num,
  /** 1 to 7; from 6 on it can be refined. */
  grade: num,
  _: unread(),
  attrType: num,
  __: unread(),
  rollRanges: json<readonly (readonly [chance: number, range: readonly [low: number, high: number]])[]>(),
  refineCost: json<readonly Thing[]>(),
});
export type ToyExtRow = RowOf<typeof ToyExtTable>;

// ---------------------------------------------------------------- soul casting

/** So many treasures of a class that have exactly so many stars. */
export type BreakNeed = readonly [materialClass: number, stars: number, num: number];

/** Breakthroughs: each takes other treasures. */
export const ToyListTable = defineListTable('ToyListTable', {
  /** Of the treasure. */
  code: num,
  /** 0 is before the first one. */
  id: num,
  cost: json<readonly BreakNeed[]>(),
  attrs: json<readonly Attr[]>(),
  /** From then on the first one takes the place of the treasure's own skill. */
  skills: json<readonly number[]>(),
  /** The soul level at which it is due. */
  level: num,
});
export type ToyListRow = RowOf<typeof ToyListTable>;

export const ToySoulLevelTable = defineListTable('ToySoulLevelTable', {
  /** Of the treasure. */
  code: num,
  /** From 1 */
  level: num,
  /** From the level below. */
  cost: json<readonly Thing[]>(),
  attrs: json<readonly Attr[]>(),
});
export type ToySoulLevelRow = RowOf<typeof ToySoulLevelTable>;
