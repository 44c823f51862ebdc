import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { BtnColor } from '../../data/BtnColor';
import { FeatureId } from '../../data/FeatureId';
import type { LevelStep } from '../../hero/growth/levelStep';
import { HeroSlotModule } from '../../hero/slots/HeroSlotModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { SummonerModule } from './SummonerModule';
import { SummonerRankRules as rule } from './SummonerRankRules';

/** What lies before the player's own figure: levels, or with 0 of them its next rank. Nothing at the very end. */
export function summonerStep(): (LevelStep & { color: BtnColor }) | undefined {
  const { level, grade } = SummonerModule.Ins.info ?? { level: 0, grade: 0 };
  if (rule.needAdvance()) {
    const cost = rule.rankUpCost(grade);
    return { levels: 0, cost, color: EntityFactory.Ins.checkCost(cost) ? BtnColor.PURPLE : BtnColor.GRAY };
  }
  const cap = rule.levelCapOfRank(grade);
  if (level >= cap || isAtBaseCap(level)) return undefined;
  const { reachLevel } = rule.reachableLevel(cap);
  const { upLevel: levels, cost } = rule.calcLevelUp(level, reachLevel);
  const isOpen = level < reachLevel && EntityFactory.Ins.checkCost(cost);
  return { levels, cost, color: isOpen ? BtnColor.GREEN : BtnColor.GRAY };
}

/** As long as there are no slots for heroes, levels end earlier. */
const isAtBaseCap = (level: number) =>
  level >= HeroSlotModule.Ins.baseMaxLevel && !FunctionOpenMgr.Ins.checkOpen(FeatureId.HeroSlot, false).allow;
