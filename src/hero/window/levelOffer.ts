import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { BtnColor } from '../../data/BtnColor';
import { FeatureId } from '../../data/FeatureId';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { summonerStep } from '../../player/summoner/summonerStep';
import { HeroGrowthRule } from '../growth/HeroGrowthRule';
import { type LevelStep, levelStep } from '../growth/levelStep';
import { HeroSlotModule } from '../slots/HeroSlotModule';

/** What a level button says, and what a tap on it buys. Without levels it is a new grade, or nothing more. */
export interface LevelOffer extends LevelStep {
  text: string;
  color: BtnColor;
}

const nothing: LevelOffer = { text: '已满级', color: BtnColor.GRAY, cost: [], levels: 0 };

export function heroOffer(hero: Hero): LevelOffer {
  const step = isAtTheTop(hero) ? undefined : levelStep(hero);
  if (!step) return nothing;
  const open = step.levels ? BtnColor.GREEN : BtnColor.PURPLE;
  const color = EntityFactory.Ins.checkCost(step.cost) ? open : BtnColor.GRAY;
  return { ...step, color, text: textOf(step) };
}

/** For the player's own figure. */
export function selfOffer(): LevelOffer {
  const step = summonerStep();
  return step ? { ...step, text: textOf(step) } : nothing;
}

function textOf({ levels }: LevelStep): string {
  if (!levels) return '进阶';
  return levels > 1 ? `升级${levels}次` : '升级';
}

/** As long as there are no slots for heroes, levels end earlier. */
const isAtTheTop = (hero: Hero) =>
  hero.level >= HeroSlotModule.Ins.baseMaxLevel &&
  !HeroGrowthRule.isAtGradeUp(hero) &&
  !FunctionOpenMgr.Ins.checkOpen(FeatureId.HeroSlot, false).allow;
