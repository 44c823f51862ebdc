import type { Thing } from '../../bag/item/ItemTable';
import type { Hero } from '../../net/records/Hero';
import { HeroGrowthRule as rule } from './HeroGrowthRule';
import { HeroTableStat } from './HeroTableStat';

export interface LevelStep {
  /** By one tap; 0 when the hero is due for its next grade. */
  levels: number;
  cost: readonly Thing[];
}

/** What lies before a hero: levels, or its next grade. Nothing at the very end. */
export function levelStep(hero: Hero): LevelStep | undefined {
  const { level, sectionLevel } = hero;
  if (rule.isAtGradeUp(hero)) return { levels: 0, cost: rule.gradeCost(sectionLevel) };
  const hasLevels = level < rule.levelCap(hero);
  const { extendedLevelCap } = HeroTableStat;
  if (!hasLevels && level >= extendedLevelCap) return undefined;
  const { upLevel, cost } = rule.levelUpPlan(level, hasLevels ? rule.reachableLevelCap(hero) : extendedLevelCap);
  return { levels: upLevel, cost };
}
