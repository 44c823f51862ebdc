import type { Thing } from '../../bag/item/ItemTable';
import { json, num, text, unread } from '../../core/tables/columns';
import { defineListTable, defineTable, type RowOf } from '../../core/tables/defineTable';

export type Attr = readonly [id: number, value: number];

export enum MagicType {
  /** Others gain experience by it. */
  Exp = 0,
  /** Others gain stars by it. */
  Star = 1,
  /** Heroes wear it, and it grows. */
  Normal = 2,
}

export const MagicTable = defineTable('MagicTable', {
  code: num,
  name: text,
  icon: text,
  desc: text,
  quality: num,
  /** A pool of traits, and how many of them a new weapon may have: [3, [[2, …], [4, …]]]. */
  traitPool: json<readonly [pool: number, counts: readonly (readonly number[])[]]>(),
  /** Experience that another weapon gains by it. */
  expValue: num,
  /** `MagicType` */
  kind: num,
  /** Points in the handbook, for each star. */
  handbookExp: num,
});
export type MagicRow = RowOf<typeof MagicTable>;

export const MagicLevelTable = defineListTable('MagicLevelTable', {
  /** Of the weapon. */
  code: num,
  /** From 1 */
  level: num,
  /** From the level below. */
  exp: num,
  attrs: json<readonly Attr[]>(),
});
export type MagicLevelRow = RowOf<typeof MagicLevelTable>;

/** The stars of a weapon's four entries. */
export const MagicEntryTable = defineListTable('MagicEntryTable', {
  /** The position of the entry, 1 to 4. */
  code: num,
  /** From 0 */
  level: num,
  /** Materials for the step to this level. */
  starNeed: num,
  /** Only the first one counts. */
  attrs: json<readonly Attr[]>(),
});
export type MagicEntryRow = RowOf<typeof MagicEntryTable>;

/** What each trait gives, by the level of its entry: an attribute or a skill. */
export const MagicGrowthTable = defineListTable('MagicGrowthTable', {
  /** The trait. */
  code: num,
  /** 0 to 5 */
  level: num,
  /** Only the first one counts. */
  attrs: json<readonly Attr[]>(),
  /** 0: it gives an attribute. */
  skill: num,
});
export type MagicGrowthRow = RowOf<typeof MagicGrowthTable>;

/** The pool that each trait belongs to. */
export const MagicTraitPoolTable = defineTable('MagicTraitPoolTable', {
  id: num,
  weight: unread(),
  poolId: num,
});

// ---------------------------------------------------------------- soul casting

export const MagicSoulLevelTable = defineListTable('MagicSoulLevelTable', {
  /** Of the weapon. */
  code: num,
  /** From 0 */
  level: num,
  cost: json<readonly Thing[]>(),
  attrs: json<readonly Attr[]>(),
});
export type MagicSoulLevelRow = RowOf<typeof MagicSoulLevelTable>;

/** Weapons of that quality whose stars, and those of all entries, are exactly so many. */
export type SectionNeed = readonly [quality: number, star: number, num: number];

/** Breakthroughs: each takes other weapons. */
export const MagicSoulSectionTable = defineListTable('MagicSoulSectionTable', {
  /** Of the weapon. */
  code: num,
  /** 1 is the first one. */
  id: num,
  cost: json<readonly SectionNeed[]>(),
  attrs: json<readonly Attr[]>(),
  /** Skills that it raises. */
  skills: json<readonly number[]>(),
  /** The soul level at which it is due. */
  level: num,
});
export type MagicSoulSectionRow = RowOf<typeof MagicSoulSectionTable>;

/** The same for all weapons. The first row is realm 0. */
export const MagicSoulRealmTable = defineListTable('MagicSoulRealmTable', {
  id: num,
  cost: json<readonly Thing[]>(),
  /** Percent that it adds to every attribute of the weapon. */
  attrs: num,
  /** Breakthroughs that it takes. */
  needSection: num,
  /** That the weapon shows from then on; 0 is its own one. */
  quality: num,
});
export type MagicSoulRealmRow = RowOf<typeof MagicSoulRealmTable>;

/** Skills that traits become in a realm. */
export const MagicRealmSkillTable = defineListTable('MagicRealmSkillTable', {
  /** The trait. */
  code: num,
  /** The realm. */
  id: num,
  skill: num,
});
