import { num, rewards, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** The steps by which players climb, each a tier with its stars. */
export const QualifyingTierTable = defineTable('QualifyingTierTable', {
  /** The tier level: 1, 2, 3 … */
  code: num,
  spare: unread(3),
  /** Games that decide whether the player is promoted; 0 is none. */
  promoteGames: num,
  promoteTo: num,
  spareNumber: unread(),
  /** For each period. */
  incomeReward: rewards,
  /** Seconds. */
  incomePeriod: num,
  /** Seconds for which it adds up; 0 is no income. */
  incomeCap: num,
  stars: num,
  /** Levels with the same emblem, which differ by their stars. */
  group: num,
  /** A new number begins a new line in the list of incomes. */
  rankNo: num,
  tierName: text,
  /** Behind the emblem; by default that of the window. */
  background: text,
  /** In the skeleton that all emblems share. */
  badgeAnim: text,
});
export type TierRow = RowOf<typeof QualifyingTierTable>;

/** For the challenges of a day: `key` is their number. */
export const QualifyingDailyRewardTable = defineTable('QualifyingDailyRewardTable', {
  code: num,
  key: num,
  reward: rewards,
});
export type DailyRewardRow = RowOf<typeof QualifyingDailyRewardTable>;

/** For the highest tier level of the season, `key`. */
export const QualifyingTierRewardTable = defineTable('QualifyingTierRewardTable', {
  code: num,
  key: num,
  reward: rewards,
});
