import { tableByName } from '../../core/tables/defineTable';
import { HeroGradeLevelTable } from './HeroGradeLevelTable';
import { kindCount, kindLevelBonus, maxLevel } from './heroRules';

/** What the number of heroes in the game decides. */
export const HeroTableStat = {
  get kindCount(): number {
    return kindCount();
  },

  /** Up to this level a hero of the highest grade still grows. */
  get extendedLevelCap(): number {
    const playerLevels = tableByName('SummonerLevelTable')?.store.length ?? Number.POSITIVE_INFINITY;
    return Math.min(HeroGradeLevelTable.store.length, playerLevels, maxLevel() + kindCount() * kindLevelBonus());
  },
};
