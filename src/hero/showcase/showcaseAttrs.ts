import { listOf } from '../../core/base/readJson';
import { skillFields } from '../../data/GameConst';
import { SkillTable } from '../../data/tables/SkillTable';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { HeroGradeTable } from '../growth/HeroGradeTable';
import { HeroStarTable } from '../growth/HeroStarTable';
import { BONUS_KEYS } from '../growth/heroRules';
import type { HeroRow } from '../HeroTable';
import { grownAttrs } from '../handbook/grownAttrs';

/** At the level at which the hero is shown. */
export const shownGrade = ({ initLevel }: HeroRow): number =>
  HeroGradeTable.store
    .getValues()
    .toArray()
    .findLast(({ level }) => level <= initLevel)?.id ?? 0;

/** What the hero has at that level by itself, by its star and by its skills. */
export function showcaseAttrs(row: HeroRow): (readonly [id: number, value: number])[] {
  const grade = shownGrade(row);
  const star = listOf(HeroStarTable.get(row.code)?.upAttrs).map(([key, bonus]) => [key - BONUS_KEYS, bonus] as const);
  const skills = skillFields.filter((_, slot) => grade >= (row.skillUnlockGrades?.[slot] ?? 0));
  return EntityConfigUtil.mergeAttrs(
    EntityConfigUtil.scaleAttrs(grownAttrs(row, row.initLevel), star),
    ...skills.map(field => listOf(SkillTable.get(row[field])?.attrs)),
  );
}
