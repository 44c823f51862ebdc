import type { Thing } from '../../bag/item/ItemTable';
import { json, num, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** Attribute id and value. */
export type Attrs = readonly (readonly [id: number, value: number])[];

/** What each level of the player's own figure costs and gives. */
export const SummonerLevelTable = defineTable('SummonerLevelTable', {
  /** From 0 on. */
  level: num,
  attrs: json<Attrs>(),
  /** From the level below, of the thing that `SummonerLevelCostItem` in `ConfigTable` names. */
  cost: num,
  attack: num,
  /** The level that the player's fifth best hero must have first. */
  needHeroLevel: num,
});

/** 阶级: the ranks of the player's own figure. */
export const SummonerRankTable = defineTable('SummonerRankTable', {
  /** From 0 on. */
  grade: num,
  /** The level at which the rank below ends. */
  levelCap: num,
  attrs: json<Attrs>(),
  /** From the rank below. */
  cost: json<readonly Thing[]>(),
});

/** 天命: the steps that the player's own figure learns one after the other. Each brings a skill, or attributes. */
export const SummonerSkillTable = defineTable('SummonerSkillTable', {
  /** 1, 2, 3 … */
  code: num,
  /** Of a step that only has attributes. */
  icon: text,
  attrAdd: json<Attrs>(),
  /** Only the first one counts. */
  unlockSkills: json<readonly number[]>(),
  consume: json<readonly Thing[]>(),
});
export type SummonerSkillRow = RowOf<typeof SummonerSkillTable>;
