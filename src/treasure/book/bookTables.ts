import type { Thing } from '../../bag/item/ItemTable';
import { json, num, text, unread } from '../../core/tables/columns';
import { defineListTable, defineTable, type RowOf } from '../../core/tables/defineTable';

export type Attrs = readonly (readonly [id: number, value: number])[];

/** 天书: the celestial books. */
export const CelestialBookTable = defineTable('CelestialBookTable', {
  /** 101, 102 … */
  code: num,
  name: text,
  icon: text,
  /** The picture in the row of all books. */
  image: text,
  desc: text,
  /** What the book is made of. The bag uses its first thing for that. */
  activateCost: json<readonly Thing[]>(),
  quality: num,
  _: unread(),
  /** The overall level at which each of its skills awakes. */
  unlockLevels: json<readonly number[]>(),
  /** Skeletons around the figure that carries the book, or nothing: one behind it, one before it. */
  effectA: text,
  effectB: text,
});
export type CelestialBookRow = RowOf<typeof CelestialBookTable>;

/** All books grow together, by steps. */
export const CelestialBookLevelTable = defineTable('CelestialBookLevelTable', {
  /** So many steps are taken; everybody begins with 1. */
  level: num,
  /** Of the next one; empty behind the last. */
  cost: json<readonly Thing[]>(),
  attrs: json<Attrs>(),
});

/** The overall levels, and how many steps each takes. */
export const CelestialBookGradeTable = defineTable('CelestialBookGradeTable', {
  /** 0, 1, 2 … */
  level: num,
  /** Steps from here to the next level. */
  times: num,
  /** What a step counts on the bar. */
  stepExp: num,
});

/** Each book has stars of its own. */
export const CelestialBookStarTable = defineListTable('CelestialBookStarTable', {
  /** Of the book. */
  code: num,
  /** From 0 on. */
  id: num,
  /** Of the next one; empty behind the last. */
  cost: json<readonly Thing[]>(),
  attrs: json<Attrs>(),
  /** In `SkillTable`. */
  skillIds: json<readonly number[]>(),
});

/** 精炼: what all books share besides their level. */
export const CelestialBookRefineTable = defineTable('CelestialBookRefineTable', {
  /** From 0 on. */
  level: num,
  /** Of the next one; empty behind the last. */
  cost: json<readonly Thing[]>(),
  /** Each row has the same ones, also those that are still 0. */
  attrs: json<Attrs>(),
});
