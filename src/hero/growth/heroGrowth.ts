import type { Thing } from '../../bag/item/ItemTable';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { RoleModule } from '../../player/RoleModule';
import { HeroTable } from '../HeroTable';
import { HeroSlotModule } from '../slots/HeroSlotModule';
import { HeroGrowthRule as rule } from './HeroGrowthRule';

// What the player could do for a hero now, with what they have. Red dots ask for all heroes at once.

/** The dot asks for the price of so many levels at once. */
const LEVELS = 50;

const canPay = (costs: readonly Thing[] | undefined): boolean =>
  costs !== undefined && EntityFactory.Ins.checkCost(costs);

export function canLevelUp(hero: Hero): boolean {
  const { uuid, level, sectionLevel } = hero;
  if (HeroSlotModule.Ins.isInSlot(uuid)) return false;
  if (rule.isAtGradeUp(hero)) return rule.isBelowSummonerGrade(hero) && canPay(rule.gradeCost(sectionLevel));
  const levels = Math.min(rule.reachableLevelCap(hero) - level, LEVELS);
  return levels > 0 && canPay(rule.levelCostSum(level, levels));
}

/** The next step of its awakening. */
export function canAwaken(hero: Hero): boolean {
  return canPay(rule.dueAwakening(hero)?.cost);
}

/** It can awaken, or else get a star. */
export function canGrow(hero: Hero): boolean {
  const { code } = hero;
  if (HeroTable.get(code)?.bindType) return false;
  if (rule.dueAwakening(hero)) return canAwaken(hero);
  return !rule.isStarMax(code) && RoleModule.Ins.getLevel() >= rule.starLevelNeed(code) && canPay(rule.starCost(code));
}

/** It can train, or reach the next level of its potential. */
export function canRaisePotential({ code, potentialLevel, potentialAttrs, transformLevel }: Hero): boolean {
  const row = rule.potentialRow(code, potentialLevel || 1);
  if (!row || !rule.isStarMax(code) || transformLevel < rule.potentialRealm()) return false;
  const isTrained = rule.isTrained(row, potentialAttrs);
  if (isTrained && !rule.potentialRow(code, row.level + 1)) return false;
  const [cost] = (isTrained ? row.levelUpCost : row.trainCost) ?? [];
  return cost !== undefined && canPay([cost]);
}
