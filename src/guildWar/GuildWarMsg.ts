import type { ArenaLevel } from '../data/ArenaLevel';
import type { BattleResult } from '../data/BattleEnum';
import { bool, type Decoded, i32, list, message, one, text, u32, u64 } from '../net/message/message';
import { ask, push, query, serverModule } from '../net/message/serverModule';
import { GuildBrief } from '../net/records/GuildBrief';
import { PlayerBrief } from '../net/records/PlayerBrief';
import { HeroBrief } from '../net/records/Team';
import type { GuildWarPhase, LaneType } from './GuildWarConst';

// Times are server seconds.

export const SWarInfo = message({
  /** The division; 0 without one. */
  id: u32(1),
  startDt: u64(2),
  endDt: u64(3),
  warType: u32<ArenaLevel>(4),
});
export interface SWarInfo extends Decoded<typeof SWarInfo> {}

/** What decides whether a guild may take part. */
export const SGuildFigure = message({ memberNum: u32(1), power: u64(2), figure: u64(3) });
export interface SGuildFigure extends Decoded<typeof SGuildFigure> {}

/** A member on a lane, with the heroes that fight. */
export const SRouteUnit = message({ role: one(1, PlayerBrief), heroes: list(2, HeroBrief) });
export interface SRouteUnit extends Decoded<typeof SRouteUnit> {}

export const SRoute = message({
  index: u32<LaneType>(1),
  /** In the order in which they fight. */
  units: list(2, SRouteUnit),
});
export interface SRoute extends Decoded<typeof SRoute> {}

export const SWarSide = message({
  guild: one(1, GuildBrief),
  routes: list(2, SRoute),
  score: u32(3),
  /** Whether the player has signed up; only on their own side. */
  enrolled: bool(4),
  /** How many haven't fought yet, by lane. */
  waitCounts: list(5, u32),
});
export interface SWarSide extends Decoded<typeof SWarSide> {}

export const SFight = message({
  /** Of either guild. */
  attackerId: u64(1),
  defenderId: u64(2),
  /** Nobody sees its end before that. */
  time: u64(3),
  /** For the attacker. */
  battleResult: u32<BattleResult>(4),
  /** For its replay. */
  battleUuid: text(5),
  /** What both have left, in percent; known if `showHp` isn't 0. */
  attackerHp: u32(6),
  showHp: u32(7),
  defenderHp: u32(8),
  extra: u32(9),
});
export interface SFight extends Decoded<typeof SFight> {}

export const SLaneResult = message({
  index: u32<LaneType>(1),
  records: list(2, SFight),
  /** For the guild on the left. */
  battleResult: u32<BattleResult>(3),
});
export interface SLaneResult extends Decoded<typeof SLaneResult> {}

export const SGuildScore = message({
  guildId: u32(1),
  /** Lanes that it has won in the round. */
  score: u32(2),
  rankNo: u32(3),
  /** Points that the round has brought. */
  wScore: i32(4),
});
export interface SGuildScore extends Decoded<typeof SGuildScore> {}

export const SMatch = message({
  /** The player's own guild, if it is one of the two. */
  left: one(1, SGuildScore),
  /** Nobody: the other one has a bye. */
  right: one(2, SGuildScore),
  /** For the guild on the left. */
  battleResult: u32<BattleResult>(3),
});
export interface SMatch extends Decoded<typeof SMatch> {}

export const SRoundMatch = message({ round: u32(1), matches: list(2, SMatch) });
export interface SRoundMatch extends Decoded<typeof SRoundMatch> {}

/** When the player last signed up, and with which guild. */
export const SEnrollRecord = message({ dt: u64(1), guildId: u64(2) });
export interface SEnrollRecord extends Decoded<typeof SEnrollRecord> {}

/** It is over at `endDt`. */
export const SPhase = message({ status: u32<GuildWarPhase>(1), startDt: u64(2), endDt: u64(3) });
export interface SPhase extends Decoded<typeof SPhase> {}

/** From 1. */
export const SRound = message({ round: u32(1), sInfos: list(2, SPhase) });
export interface SRound extends Decoded<typeof SRound> {}

/** How many the other guild has on a lane. */
export const SLaneCount = message({ index: u32<LaneType>(1), num: u32(2) });
export interface SLaneCount extends Decoded<typeof SLaneCount> {}

export const SRocketInfo = message({
  /** Rockets that the guild has used. */
  zmCount: u32(1),
  /** What the last one has shown. */
  route: list(2, SLaneCount),
});
export interface SRocketInfo extends Decoded<typeof SRocketInfo> {}

const self = one(2, SWarSide);
const records = list(2, SLaneResult);
const roundOfGuild = { round: u32(1), guildId: u32(2) };

/** Server module 75: guilds fight each other on three lanes. */
export const GuildWarMsg = serverModule(75, {
  info: query(
    8,
    {},
    {
      self,
      enemy: one(3, SWarSide),
      warInfo: one(4, SWarInfo),
      guildFigure: one(5, SGuildFigure),
      enrollRecord: one(6, SEnrollRecord),
      zmInfo: one(7, SRocketInfo),
    },
  ),
  enroll: ask(10, {}, { self, enrollRecord: one(3, SEnrollRecord) }),
  /** To another lane. */
  dispatch: ask(12, { roleId: u64(1), index: u32<LaneType>(2) }, { self }),
  /** `position` is the new place in the same lane, from 1. */
  reorder: ask(14, { roleId: u64(1), position: u32(2) }, { self }),
  /** Those of the current round, with all who fight. */
  laneResults: query(16, {}, { records, roles: list(3, PlayerBrief) }),
  laneResultsPush: push(18, { records: list(1, SLaneResult) }),
  divisionInfo: query(22, {}, { guilds: list(2, GuildBrief), roundMatches: list(3, SRoundMatch) }),
  matchLanes: query(24, roundOfGuild, {
    left: one(2, SWarSide),
    right: one(3, SWarSide),
    records: list(4, SLaneResult),
    roles: list(5, PlayerBrief),
  }),
  selfPush: push(26, { self: one(1, SWarSide) }),
  schedule: query(30, {}, { rounds: list(2, SRound) }),
  /** The best players of a guild in a round. */
  roundMvp: query(32, roundOfGuild, { roles: list(2, PlayerBrief) }),
  /** Over a lane of the other guild. What it shows comes by push, to all members. */
  useRocket: ask(36, { index: u32<LaneType>(1) }, { zmInfo: one(2, SRocketInfo) }, { once: true }),
  rocketPush: push(38, { zmInfo: one(1, SRocketInfo) }),
});
