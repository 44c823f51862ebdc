import { type Decoded, list, map, message, one, u32, u64 } from '../../net/message/message';
import { ask, query, serverModule } from '../../net/message/serverModule';
import { BattleReport } from '../../net/records/BattleReport';
import { Hero } from '../../net/records/Hero';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { RankEntry } from '../../net/records/RankEntry';
import { SCost, SReward } from '../../net/records/SReward';
import type { MatchResult } from './QualifyingEnum';

/** How a player stands in the season war. */
export const SPlayer = message({
  /** In `QualifyingTierTable`. */
  level: u32(1),
  score: u32(2),
  todayChallenges: u32(3),
  /** The highest of the season. */
  hLevel: u32(6),
  leftChallenges: u32(8),
  /** Of today. */
  boughtChallenges: u32(9),
  dailyRewardIds: list(10, u32),
  tierRewardIds: list(11, u32),
  /** Of the season, the oldest first. */
  records: list(12, BattleReport),
  /** Server seconds since which the income adds up. */
  incomeTime: u64(13),
  /** Of the promotion that is under way. */
  promoteResults: list(14, u32<MatchResult>),
  /** In the player's zone; 0 is not ranked. */
  cRank: u32(15),
});
export interface SPlayer extends Decoded<typeof SPlayer> {}

const player = one(2, SPlayer);
const rewarded = { player, reward: one(3, SReward) };

/** Server module 83: the season war. Thumbs-ups are counted by player. */
export const QualifyingMsg = serverModule(83, {
  getInfo: query(2, {}, { areaId: u32(2), player: one(3, SPlayer), areas: u32(4), thumbsUpMap: map(5, u32, u32) }),
  claimDailyReward: ask(4, { code: u32(1) }, rewarded),
  claimTierReward: ask(6, { code: u32(1) }, rewarded),
  buyChallenges: ask(8, { count: u32(1) }, { player, cost: one(3, SCost) }),
  /** The battle comes by itself. */
  challenge: ask(10, {}, { record: one(2, BattleReport) }, { once: true, handleErrors: true }),
  claimIncome: ask(12, {}, rewarded),
  getRobot: query(
    15,
    { robotId: u32(1) },
    { robot: one(2, message({ role: one(1, PlayerBrief), heroes: list(2, Hero) })) },
  ),
  getAreaRanks: query(
    17,
    { areaId: u32(1) },
    { selfEntry: one(2, RankEntry), ranks: list(3, RankEntry), thumbsUpCounts: map(4, u32, u32) },
  ),
  giveThumbsUp: ask(
    19,
    { roleId: u32(1), count: u32(2) },
    { thumbsUpCounts: map(2, u32, u32), thumbsUpMap: map(3, u32, u32), reward: one(4, SReward) },
  ),
});
export interface AreaRanking extends Decoded<typeof QualifyingMsg.commands.getAreaRanks.in.message> {}
export type Counts = AreaRanking['thumbsUpCounts'];
