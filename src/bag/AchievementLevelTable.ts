import { num, rewards, unread } from '../core/tables/columns';
import { defineTable } from '../core/tables/defineTable';

/** Levels that the player reaches by achievements. */
export const AchievementLevelTable = defineTable('AchievementLevelTable', {
  level: num,
  /** For reaching it. */
  rewards,
  _: unread(),
  /** Points needed within the level. */
  exp: num,
});
