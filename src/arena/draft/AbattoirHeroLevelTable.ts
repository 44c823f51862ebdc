import { num } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** The heroes that the draft arena offers, and the level at which each fights there. */
export const AbattoirHeroLevelTable = defineTable('AbattoirHeroLevelTable', {
  /** In `HeroTable`. */
  id: num,
  level: num,
});

/** 0 for heroes who don't take part. */
export const draftLevel = (code: number): number => AbattoirHeroLevelTable.get(code)?.level ?? 0;
