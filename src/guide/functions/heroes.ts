import type { SummonPoolType } from '../../data/SummonPoolType';
import { HeroGrowthRule } from '../../hero/growth/HeroGrowthRule';
import { HeroModule } from '../../hero/HeroModule';
import { HeroTable } from '../../hero/HeroTable';
import { SummonModule } from '../../hero/summon/SummonModule';
import type { HeroMainView } from '../../hero/window/HeroMainView';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { UIMgr } from '../../ui/view/UIMgr';
import { type GuideFunctions, toNumber } from './GuideFunctions';

/** Those in the main team, or the ones of that kind among them. */
const placed = (kind?: unknown) =>
  HeroModule.Ins.placedHeroes().filter(
    ({ code }) => kind === undefined || HeroTable.get(code)?.heroKind === toNumber(kind),
  );

export const heroFunctions: GuideFunctions = {
  /** In the overview of the team: the level button of that hero, or with 0 of the first row. */
  heroCell: ([code]) => (UIMgr.Ins.getView('HeroMainView') as HeroMainView | undefined)?.getGuideNode(toNumber(code)),

  heroCount: () => HeroModule.Ins.heroCount(),
  hasKind: ([kind]) => HeroModule.Ins.hasKind(toNumber(kind)),
  benchHeroCount: () => HeroModule.Ins.heroCount() - placed().length,
  deployedKindCount: ([kind]) => placed(toNumber(kind)).length,
  /** The highest level. */
  deployedHeroTop: ([kind]) => Math.max(0, ...placed(kind).map(({ level }) => level)),

  gradeUpSeen: ([kind]) => HeroModule.Ins.isGradeSeen(toNumber(kind)),
  /** Nothing marks a kind so far. */
  kindMarked: () => false,

  /** From that level up to the lower one of the two. */
  levelUpAffordable([level, a, b]) {
    const count = Math.min(toNumber(a), toNumber(b)) - toNumber(level);
    return EntityFactory.Ins.checkCost(HeroGrowthRule.levelCostSum(toNumber(level), count));
  },

  // Of a `SummonPoolType`.
  summonFree: ([pool]) => SummonModule.Ins.isFree(toNumber(pool) as SummonPoolType),
  summonTimes: ([pool]) => SummonModule.Ins.getInfo(toNumber(pool) as SummonPoolType)?.hTimes ?? 0,
};
