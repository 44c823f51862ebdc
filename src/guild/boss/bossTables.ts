import { num, rewards, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** The stages, one after the other. */
export const GuildBossTable = defineTable('GuildBossTable', {
  id: num,
  name: text,
  /** JSON, one for each place: [a unit in `UnitAttrTable`]. Empty: nobody stands there. */
  monster1: text,
  monster2: text,
  monster3: text,
  monster4: text,
  monster5: text,
  monster6: text,
  bossPower: num,
  /** For each challenge. */
  challengeReward: rewards,
  others: unread(),
  /** 0 after the last one. */
  nextBossId: num,
});
export type GuildBossRow = RowOf<typeof GuildBossTable>;

/** What members get for their places by damage. */
export const GuildBossRewardTable = defineTable('GuildBossRewardTable', {
  id: num,
  bossId: num,
  /** The first and the last place that get it. */
  rankUpper: num,
  rankLower: num,
  /** JSON: [[kind, code, amount], …] */
  rewards: text,
});
export type GuildBossRewardRow = RowOf<typeof GuildBossRewardTable>;
