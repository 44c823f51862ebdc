import { num } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** What each level of a hero costs. */
export const HeroGradeLevelTable = defineTable('HeroGradeLevelTable', {
  level: num,
  /** To the next level, of the thing that `heroLevelCostItem` in `ConfigTable` names. */
  costs: num,
});
