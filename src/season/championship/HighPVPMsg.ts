import type { BattleResult } from '../../data/BattleEnum';
import { bool, type Decoded, i64, list, map, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { RankEntry } from '../../net/records/RankEntry';
import { SReward } from '../../net/records/SReward';
import { HeroBrief } from '../../net/records/Team';
import type { HighPVPStageType } from './championshipClock';

const Lineup = message({ heroes: list(1, HeroBrief) });

/** Two teams have fought. */
export const TeamResult = message({
  teamId: u32(1),
  /** For the challenger. */
  result: u32<BattleResult>(2),
  /** For its replay. */
  battleUuid: text(3),
  /** The damage that each side has done. */
  challengerHurt: u64(4),
  beChallengerHurt: u64(5),
});
export interface TeamResult extends Decoded<typeof TeamResult> {}

/** The teams of one number, which fight each other. */
export const TeamPair = message({
  teamId: u32(1),
  challengerTeam: one(2, Lineup),
  beChallengerTeam: one(3, Lineup),
  /** Its player doesn't want it to be seen before the evening. */
  challengerHidden: bool(4),
  beChallengerHidden: bool(5),
});
export interface TeamPair extends Decoded<typeof TeamPair> {}

/** What is known of a match, whoever plays it. */
const matchFields = {
  /** Server seconds. */
  battleDt: u64(3),
  teamResults: list(4, TeamResult),
  /** Of the group stage. */
  round: u32(5),
  groupId: u32(6),
  teamHeroList: list(7, TeamPair),
};

export const Match = message({ challenger: u64(1), beChallenger: u64(2), ...matchFields });
export interface Match extends Decoded<typeof Match> {}

export const StageMatches = message({ stage: u32<HighPVPStageType>(1), records: list(2, Match) });
export interface StageMatches extends Decoded<typeof StageMatches> {}

export const MatchDetail = message({
  challenger: one(1, PlayerBrief),
  beChallenger: one(2, PlayerBrief),
  ...matchFields,
});
export interface MatchDetail extends Decoded<typeof MatchDetail> {}

/** One of two on whom to bet. */
export const BetOption = message({
  roleId: u32(1),
  popularity: u32(2),
  /** Hundredths: 150 gives one and a half times the stake. */
  betRate: u32(3),
  rankNo: u32(4),
});
export interface BetOption extends Decoded<typeof BetOption> {}

export const BetMatch = message({
  uuid: text(1),
  /** By player. */
  options: map(2, u32, BetOption),
  texts: list(3, text),
  match: one(4, MatchDetail),
});
export interface BetMatch extends Decoded<typeof BetMatch> {}

export const BetRecord = message({
  /** Chips by player. */
  bets: map(1, u32, u32),
  betInfo: one(2, BetMatch),
  stage: u32<HighPVPStageType>(3),
  /** 0 has lost. */
  winChip: u32(4),
});
export interface BetRecord extends Decoded<typeof BetRecord> {}

const BetInfo = message({
  /** That the player still has. */
  betChip: u32(1),
  /** Today's stakes, by player. */
  bets: map(2, u32, u32),
  history: list(3, BetRecord),
});

/** The likes that the player has given in a season, by champion. */
export const LikeRecord = message({ season: u32(1), likes: map(2, u32, u32) });
export interface LikeRecord extends Decoded<typeof LikeRecord> {}

export const ChampionSeat = message({ rankNo: u32(1), roleId: u32(2), likeNum: u32(3) });
export interface ChampionSeat extends Decoded<typeof ChampionSeat> {}

const SeasonChampions = message({ season: u32(1), seats: list(2, ChampionSeat) });

const ranking = { selfEntry: one(2, RankEntry), ranks: list(3, RankEntry) };

/** Asks for the ranking of the knockout, in place of a group's number. */
export const KNOCKOUT = 9;

/** Server module 90: the championship between servers. */
export const HighPVPMsg = serverModule(90, {
  getRecords: query(
    6,
    { roleId: u64(1), stage: u32<HighPVPStageType>(2) },
    { players: list(2, PlayerBrief), stages: list(3, StageMatches), playerRanks: map(4, u32, u32) },
  ),
  getSchedule: query(
    10,
    {},
    { players: list(2, PlayerBrief), schedules: list(3, message({ stages: list(1, StageMatches) })) },
  ),
  /** Of a group from 1 to 8, or `KNOCKOUT`. */
  getGroupRank: query(12, { groupId: u32(1) }, ranking),
  getInfo: query(
    15,
    {},
    {
      /** 0: the clock decides. */
      stage: u32<HighPVPStageType | 0>(2),
      /** How far the player has come; 0 doesn't take part. */
      selfStage: u32<HighPVPStageType | 0>(3),
      groupId: u32(4),
      score: u32(5),
      ext: text(6),
      likeRecords: list(7, LikeRecord),
      season: u32(8),
      /** Those that are hidden. */
      teamIds: list(9, u32),
    },
  ),
  /** `matches` are those of this evening on which to bet. */
  getBetInfo: query(22, {}, { info: one(2, BetInfo), matches: list(3, BetMatch), stage: u32<HighPVPStageType>(4) }),
  betReward: push(24, { reward: one(1, SReward) }),
  /** `chip` is the whole stake on the match, in place of an earlier one. */
  bet: ask(25, { uuid: text(1), roleId: u32(2), chip: u32(3) }, { betChip: u32(2) }),
  getSeasonHistory: query(29, {}, { seasons: list(2, SeasonChampions), players: list(3, PlayerBrief) }),
  like: ask(
    31,
    { roleId: u32(1), count: u32(2), season: u32(3) },
    { likeNums: map(2, u32, u32), likeRecords: list(3, LikeRecord), reward: one(4, SReward) },
  ),
  /** Who could take part in the next season. */
  getSelectionRank: query(33, {}, ranking),
  /** A packet has the id of the player who gives it. */
  getRedPackets: query(35, {}, { packetTotal: i64(2), packetIds: list(3, i64), players: list(4, PlayerBrief) }),
  claimRedPacket: ask(
    37,
    { roleId: u32(1) },
    { reward: one(2, SReward), packetIds: list(3, i64), players: list(4, PlayerBrief) },
  ),
  setHiddenTeams: ask(39, { teamIds: list(1, u32) }, { teamIds: list(2, u32) }),
});

type Answer<K extends keyof typeof HighPVPMsg.commands> = Decoded<(typeof HighPVPMsg.commands)[K]['in']['message']>;

export type RecordsAnswer = Answer<'getRecords'>;
export type ScheduleAnswer = Answer<'getSchedule'>;
export type RankAnswer = Answer<'getGroupRank'>;
export type HighPVPInfo = Answer<'getInfo'>;
export type BetAnswer = Answer<'getBetInfo'>;
export type LikeAnswer = Answer<'like'>;
export type SeasonHistory = Answer<'getSeasonHistory'>;
export type RedPacketInfo = Answer<'getRedPackets'>;
