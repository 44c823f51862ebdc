import type { Thing } from '../../bag/item/ItemTable';
import { readJson } from '../../core/base/readJson';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { derived } from '../../core/tables/derived';
import { type SkillRow, SkillTable } from '../../data/tables/SkillTable';
import {
  type Attrs,
  SummonerLevelTable,
  SummonerRankTable,
  type SummonerSkillRow,
  SummonerSkillTable,
} from './summonerTables';

// What the tables alone say about the player's own figure. The game servers go by the same rules.

/** So many heroes decide how far it can grow. */
export const REQUIRED_HERO_COUNT = 5;
/** For skills, numbered from 1. */
export const SLOT_COUNT = 4;

// ---------------------------------------------------------------- levels and ranks

export const maxLevel = derived(SummonerLevelTable, rows => Math.max(0, ...rows.getKeys().map(Number)));
export const maxRank = derived(SummonerRankTable, rows => Math.max(0, ...rows.getKeys().map(Number)));

/** Kind and code of what every level costs. */
export const levelCostItem = derived(ConfigTable, () => {
  const key = 'SummonerLevelCostItem';
  return readJson<readonly [kind: number, code: number]>(ConfigTable.get(key)?.param, key) ?? [0, 0];
});

/** Where levels end until the next rank is reached. */
export const levelCapOfRank = (grade: number): number =>
  Math.min(SummonerRankTable.get(grade + 1)?.levelCap ?? Number.POSITIVE_INFINITY, maxLevel());

/** There is another rank, and nothing else to grow before. */
export const isAtRankUp = ({ level, grade }: { level: number; grade: number }): boolean =>
  SummonerRankTable.get(grade + 1)?.levelCap === level;

/** From that rank to the next. */
export const rankUpCost = (grade: number): readonly Thing[] => SummonerRankTable.get(grade + 1)?.cost ?? [];

/** Of that level, from the one below. Nothing for one that doesn't exist. */
export const levelCost = (level: number): Thing[] => levelCostSum(level - 1, 1);

/** Of `count` levels behind that one. */
export function levelCostSum(level: number, count: number): Thing[] {
  const rows = Array.from({ length: count }, (_, i) => SummonerLevelTable.get(level + 1 + i));
  const known = rows.flatMap(row => row ?? []);
  const [kind, code] = levelCostItem();
  return known.length ? [[kind, code, known.reduce((sum, { cost }) => sum + cost, 0)]] : [];
}

/** The highest level up to `cap` for somebody whose fifth best hero has that level, and what the next one asks of it. */
export function levelAllowedBy(heroLevel: number, cap: number): { reachLevel: number; needHeroLevel: number } {
  const needOf = (level: number) => SummonerLevelTable.get(level)?.needHeroLevel ?? 0;
  let reachLevel = cap;
  while (reachLevel > 0 && needOf(reachLevel) > heroLevel) reachLevel--;
  return { reachLevel, needHeroLevel: reachLevel < cap ? needOf(reachLevel + 1) : 0 };
}

/** Of the level, then of the rank. */
export const attrsOf = ({ level, grade }: { level: number; grade: number }): Attrs => [
  ...(SummonerLevelTable.get(level)?.attrs ?? []),
  ...(SummonerRankTable.get(grade)?.attrs ?? []),
];

// ---------------------------------------------------------------- skills

/** The skill that a step brings; 0 for one that only has attributes. */
export const skillCodeOf = (step: number | bigint): number =>
  SummonerSkillTable.get(Number(step))?.unlockSkills?.[0] ?? 0;

export interface LearntSkill {
  step: SummonerSkillRow;
  skill: SkillRow;
}

/** Of each skill the best level that somebody has who has come so far, by `subType`. */
export function bestSkills(skillStep: number): ReadonlyMap<number, LearntSkill> {
  const best = new Map<number, LearntSkill>();
  for (const step of SummonerSkillTable.store.getValues()) {
    const skill = step.code <= skillStep ? SkillTable.get(skillCodeOf(step.code)) : undefined;
    if (skill?.subType && skill.level > (best.get(skill.subType)?.skill.level ?? -1))
      best.set(skill.subType, { step, skill });
  }
  return best;
}
