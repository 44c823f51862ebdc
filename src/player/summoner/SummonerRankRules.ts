import type { Thing } from '../../bag/item/ItemTable';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ResPath } from '../../core/res/ResPath';
import { FeatureId } from '../../data/FeatureId';
import { HeroModule } from '../../hero/HeroModule';
import { HeroSlotModule } from '../../hero/slots/HeroSlotModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { SpineQualityType } from '../../ui/widgets/SpinePlayer';
import { SkinModule } from './SkinModule';
import { SummonerModule } from './SummonerModule';
import * as rules from './summonerRules';
import { SummonerSkillTable } from './summonerTables';

/** Every question about how far the player's own figure can grow, what it costs, and how it is shown. */
export const SummonerRankRules = {
  ...rules,

  // ---------------------------------------------------------------- levels and ranks

  /** The level that the rank allows is reached, and there is another rank: the next step is that one. */
  needAdvance: (): boolean => SummonerModule.Ins.info !== undefined && rules.isAtRankUp(SummonerModule.Ins.info),

  /** How far the player's heroes let it grow, and what the level behind that asks of the fifth best one. */
  reachableLevel(levelCap: number): { reachLevel: number; needHeroLevel: number } {
    const { reachLevel, needHeroLevel } = rules.levelAllowedBy(
      HeroModule.Ins.nthHighestLevel(rules.REQUIRED_HERO_COUNT),
      levelCap,
    );
    return { reachLevel: Math.min(reachLevel, HeroSlotModule.Ins.info.maxLevel), needHeroLevel };
  },

  /**
   * How many levels one tap buys, and their cost: the largest of the steps that the player can pay and that ends at
   * `to` or below. The first step is always offered.
   */
  calcLevelUp(from: number, to: number, steps: readonly number[] = [1, 5, 10, 50]): { upLevel: number; cost: Thing[] } {
    const [first = 1, ...larger] = steps;
    const canPay = (step: number) => EntityFactory.Ins.checkCost(rules.levelCostSum(from, step));
    const upLevel = larger.findLast(step => from + step <= to && canPay(step)) ?? first;
    return { upLevel, cost: rules.levelCostSum(from, upLevel) };
  },

  // ---------------------------------------------------------------- skills

  /** What can be learnt next. Behind the last step there is none. */
  nextStep: (): number => skillStep() + 1,
  isSkillMax: (): boolean => !SummonerSkillTable.get(skillStep() + 1),

  /** There is something to put into the slots. */
  hasUnlockedSkill(): boolean {
    if (!FunctionOpenMgr.Ins.checkOpen(FeatureId.SummonerSkill, false).allow) return false;
    return (
      SummonerSkillTable.store.find(({ code }) => code <= skillStep() && rules.skillCodeOf(code) > 0) !== undefined
    );
  },

  // ---------------------------------------------------------------- how it is shown

  wornModelCode: (): string => SkinModule.Ins.getWornModel(),

  /** The skeleton in the skin that it wears, or in that one; 0 is the usual look. */
  summonerModelPath(skin?: number): string {
    const model = skin === undefined ? SkinModule.Ins.getWornModel() : SkinModule.Ins.getModelOf(skin);
    return ResPath.modelPath(`${model}/${model}`);
  },

  summonerModelQuality: (isHigh = true): SpineQualityType => (isHigh ? SpineQualityType.HIGH : SpineQualityType.LOW),
};

const skillStep = () => SummonerModule.Ins.info?.skillStep ?? 0;
