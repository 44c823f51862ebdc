import type { Thing } from '../../bag/item/ItemTable';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { BtnColor } from '../../data/BtnColor';
import { FeatureId } from '../../data/FeatureId';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { HeroGradeLevelTable } from '../growth/HeroGradeLevelTable';
import { HeroGrowthRule } from '../growth/HeroGrowthRule';
import { HeroTableStat } from '../growth/HeroTableStat';
import { HeroSlotModule } from '../slots/HeroSlotModule';

/** What a level button says, and what a tap on it buys. */
export interface LevelOffer {
  text: string;
  color: BtnColor;
  cost: readonly Thing[];
  /** Levels at once; 0 for a new grade, and when there is nothing more to reach. */
  levels: number;
}

const nothing: LevelOffer = { text: '已满级', color: BtnColor.GRAY, cost: [], levels: 0 };

export function heroOffer(hero: Hero): LevelOffer {
  const { level, sectionLevel } = hero;
  if (HeroGrowthRule.isAtGradeUp(hero)) {
    const cost = HeroGrowthRule.gradeCost(sectionLevel);
    return { text: '进阶', color: colorOf(cost, BtnColor.PURPLE), cost, levels: 0 };
  }
  const cap = reachable(hero);
  if (cap === undefined) return nothing;
  const { upLevel: levels, cost } = HeroGrowthRule.levelUpPlan(level, cap);
  return { text: levels > 1 ? `升级${levels}次` : '升级', color: colorOf(cost, BtnColor.GREEN), cost, levels };
}

/** The level up to which the hero can be raised now. Nothing for one that has arrived. */
function reachable(hero: Hero): number | undefined {
  const { level } = hero;
  const hasSlots = FunctionOpenMgr.Ins.checkOpen(FeatureId.HeroSlot, false).allow;
  if (!hasSlots && level >= HeroSlotModule.Ins.baseMaxLevel) return undefined;
  if (level < HeroGrowthRule.levelCap(hero)) return HeroGrowthRule.reachableLevelCap(hero);
  const { extendedLevelCap } = HeroTableStat;
  return HeroGradeLevelTable.get(level) && level < extendedLevelCap ? extendedLevelCap : undefined;
}

const colorOf = (cost: readonly Thing[], affordable: BtnColor) =>
  EntityFactory.Ins.checkCost(cost) ? affordable : BtnColor.GRAY;
