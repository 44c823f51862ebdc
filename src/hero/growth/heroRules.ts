import type { Thing } from '../../bag/item/ItemTable';
import { configOf } from '../../core/tables/configOf';
import { derived } from '../../core/tables/derived';
import { skillFields } from '../../data/GameConst';
import type { Hero } from '../../net/records/Hero';
import { type HeroRow, HeroTable } from '../HeroTable';
import { HeroGradeLevelTable } from './HeroGradeLevelTable';
import { HeroGradeTable } from './HeroGradeTable';
import { type HeroPotentialRow, HeroPotentialTable } from './HeroPotentialTable';
import { type HeroSkillRow, HeroSkillTable } from './HeroSkillTable';
import { HeroStarTable } from './HeroStarTable';

// What the tables alone say about the growth of heroes. The game servers go by the same rules.

type Levels = Pick<Hero, 'level' | 'sectionLevel'>;

/** The tables tell by what factor an attribute rises under a key that is so much above the attribute's own. */
export const BONUS_KEYS = 600;

/** Of the kinds' last codes. */
export const LAST_STAR = 40;

// ---------------------------------------------------------------- levels

/** Kind and code of what every level costs. */
export const levelCostItem = configOf<readonly [kind: number, code: number]>('heroLevelCostItem', [0, 0]);

export const maxLevel = derived(HeroGradeLevelTable, rows => Math.max(0, ...rows.getKeys().map(Number)));

/** What each kind of hero in the game adds to the highest level. */
export const kindLevelBonus = configOf('heroKindLevelBonus', 0);

/** From that level to the next. */
export const levelCost = (level: number): Thing[] => levelCostSum(level, 1);

/** For `count` levels from that one on. */
export function levelCostSum(level: number, count: number): Thing[] {
  const [kind, code] = levelCostItem();
  let sum: number | undefined;
  for (let i = 0; i < count; i++) {
    const row = HeroGradeLevelTable.get(level + i);
    if (row) sum = (sum ?? 0) + row.costs;
  }
  return sum === undefined ? [] : [[kind, code, sum]];
}

// ---------------------------------------------------------------- grades

/** The level at which a hero of the grade is due for the next one; 0 when there is none. */
export const gradeLevelNeed = (grade: number): number => HeroGradeTable.get(grade + 1)?.level ?? 0;

/** The highest level of a hero at its grade, whatever the player's own level is. */
export function levelCap(hero: Levels | number, grade = typeof hero === 'number' ? 0 : hero.sectionLevel): number {
  return Math.min(gradeLevelNeed(grade) || Number.POSITIVE_INFINITY, maxLevel());
}

/** The next thing that the hero needs is the next grade. */
export function isAtGradeUp({ level, sectionLevel }: Levels): boolean {
  return HeroGradeTable.get(sectionLevel + 1)?.level === level;
}

/** From that grade to the next. */
export const gradeCost = (grade: number): readonly Thing[] => HeroGradeTable.get(grade + 1)?.cost ?? [];

/** The lowest one at which a hero may have that level. */
export function gradeForLevel(level: number): number {
  const rows = HeroGradeTable.store.getValues().toArray();
  return rows.findLast(row => row.level < level)?.id ?? 0;
}

/** The skill that the grade unlocks, or 0. */
export function gradeSkill(code: number, grade: number): number {
  if (!HeroGradeTable.get(grade)) return 0;
  const row = HeroTable.get(code);
  const field = skillFields[row?.skillUnlockGrades?.indexOf(grade) ?? -1];
  return (field && row?.[field]) || 0;
}

/** "+3" behind the name. */
export function gradeText(hero: Pick<Hero, 'sectionLevel'> | number): string {
  const grade = typeof hero === 'number' ? hero : hero.sectionLevel;
  return grade > 0 ? `+${grade}` : '';
}

// ---------------------------------------------------------------- codes and stars

/** All codes of each kind, in the order of the table. */
const codesByKind = derived(HeroTable, rows => {
  const kinds = new Map<number, HeroRow[]>();
  for (const row of rows.getValues()) {
    const codes = kinds.get(row.heroKind);
    if (codes) codes.push(row);
    else kinds.set(row.heroKind, [row]);
  }
  return kinds;
});

export const rowsOfKind = (heroKind: number): readonly HeroRow[] => codesByKind().get(heroKind) ?? [];
export const kindCount = (): number => codesByKind().size;

/** 0 for a kind without such a code. */
export const codeOfKind = (heroKind: number, initStar: number): number =>
  rowsOfKind(heroKind).findLast(row => row.initStar === initStar)?.code ?? 0;

/** What another star makes of the hero, or 0. Void heroes get the stars of whom they are bound to. */
export const nextCode = (code: number): number =>
  HeroTable.get(code)?.bindType ? 0 : (HeroStarTable.get(code)?.nextCode ?? 0);
export const isStarMax = (code: number): boolean => !nextCode(code);

/** The player's level. */
export const starLevelNeed = (code: number): number => HeroStarTable.get(code)?.level ?? 0;
export const starCost = (code: number): readonly Thing[] => HeroStarTable.get(code)?.costs ?? [];

// ---------------------------------------------------------------- awakening and potential

/** The stars that each step of the awakening takes. */
export const awakenStars = configOf<readonly number[]>('heroAwakenStars', []);

export const LAST_AWAKENING = 4;

const awakenings = derived(HeroSkillTable, rows => {
  const steps = new Map<string, HeroSkillRow>();
  for (const row of rows.getValues()) steps.set(`${row.heroKind}:${row.awakeLevel}`, row);
  return steps;
});

export const awakeningRow = (heroKind: number, step: number): HeroSkillRow | undefined =>
  awakenings().get(`${heroKind}:${step}`);

/** Nothing for a hero that has all of its steps. */
export const nextAwakening = ({ code, awakeLevel }: Pick<Hero, 'code' | 'awakeLevel'>): HeroSkillRow | undefined =>
  awakeningRow(HeroTable.get(code)?.heroKind ?? 0, awakeLevel + 1);

/** The skill in that slot, an index of `skillFields`. Each step of its awakening changes one of the last four. */
export function skillAt({ code, awakeLevel }: Pick<Hero, 'code' | 'awakeLevel'>, slot: number): number {
  const row = HeroTable.get(code);
  const field = skillFields[slot];
  if (!row || !field) return 0;
  const awakened = field === 'skill0' ? 0 : awakeningRow(row.heroKind, awakeLevel)?.[field];
  return awakened || row[field];
}

/** It has the stars for another step. */
export const hasAwakenStars = ({ starLevel, awakeLevel }: Pick<Hero, 'starLevel' | 'awakeLevel'>): boolean =>
  awakenStars().some((stars, step) => step >= awakeLevel && starLevel >= stars);

/** The step that it has the stars for. Until it is taken, the hero gets no other star. */
export const dueAwakening = (hero: Pick<Hero, 'code' | 'starLevel' | 'awakeLevel'>): HeroSkillRow | undefined =>
  hasAwakenStars(hero) && !HeroTable.get(hero.code)?.bindType ? nextAwakening(hero) : undefined;

const potentials = derived(HeroPotentialTable, rows => {
  const levels = new Map<string, HeroPotentialRow>();
  for (const row of rows.getValues()) levels.set(`${row.code}:${row.level}`, row);
  return levels;
});

export const potentialRow = (code: number, level: number): HeroPotentialRow | undefined =>
  potentials().get(`${code}:${level}`);

/** The stage of soul casting that a hero needs before it can train its potential. */
export const potentialRealm = configOf('heroPotentialRealm', 0);

/** Everything in the row is trained to its cap. */
export const isTrained = (row: HeroPotentialRow, trained: Hero['potentialAttrs']): boolean =>
  (row.potentialAttrs ?? []).every(([, cap], i) => (trained?.getByKey(i + 1) ?? 0) >= cap);

// ---------------------------------------------------------------- what the player is told of

/** Items that serve all heroes of a quality, by quality. */
export const starItems = configOf<readonly (readonly [quality: number, code: number])[]>('heroStarItems', []);
/** The star at which a hero of that quality is a picture for the player's own head. */
const avatarStars = configOf<readonly (readonly [quality: number, initStar: number])[]>('heroAvatarStars', []);
/** Grades (1) and stars (2) that the host celebrates. */
export const milestones = configOf<readonly (readonly [kind: number, values: readonly number[]])[]>(
  'heroMilestones',
  [],
);

/** Of that kind the hero whose picture the player can take for their own head once they have had it. */
export function avatarHero(heroKind: number): HeroRow | undefined {
  const stars = new Map(avatarStars());
  // void heroes never get a star
  return rowsOfKind(heroKind).find(({ quality, initStar, bindType }) =>
    bindType ? !initStar : stars.get(quality) === initStar,
  );
}
