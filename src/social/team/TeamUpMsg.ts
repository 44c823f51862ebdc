import { bool, type Decoded, i64, list, map, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { SReward } from '../../net/records/SReward';
import { Team, TeamMember } from '../../net/records/Team';
import { TeamBattleRounds, TeamBattleState, TeamPlayerSkills } from './TeamBattleRecords';
import type { TeamUpType } from './TeamUpEnum';

export const TeamEntry = message({
  /** Of the player's own entry it is absent while they have none. */
  team: one(1, Team),
  /** The highest one that the team has cleared. */
  floor: u32(2),
  teamType: u32<TeamUpType>(3),
});
export interface TeamEntry extends Decoded<typeof TeamEntry> {}

const FloorCount = message({ floor: u32(1), num: u32(2) });

/** How the player stands in one type. */
export const MyTeamInfo = message({
  teamType: u32<TeamUpType>(1),
  entry: one(2, TeamEntry),
  /** The highest one that the player has cleared, with whatever team. Up to there rewards can be claimed. */
  floor: u32(3),
  floorCounts: list(5, FloorCount),
  /** Floors whose rewards the player has. */
  claimed: list(6, u32),
  battle: one(7, TeamBattleState),
});
export interface MyTeamInfo extends Decoded<typeof MyTeamInfo> {}

/** When the player applied to which team, in server seconds. */
const AppliedMarks = message({ teamType: u32<TeamUpType>(1), list: map(2, i64, i64) });
export interface AppliedMarks extends Decoded<typeof AppliedMarks> {}

/** Somebody wants to come into the player's team. */
export const ApplyRecord = message({
  member: one(1, TeamMember),
  /** Server seconds. */
  dt: i64(2),
  teamType: u32<TeamUpType>(3),
});
export interface ApplyRecord extends Decoded<typeof ApplyRecord> {}

const ofType = { teamType: u32<TeamUpType>(1) };
const player = { roleId: i64(1), teamType: u32<TeamUpType>(2) };
const teams = { teams: list(2, TeamEntry) };
const team = { team: one(2, TeamEntry) };
const records = { records: list(3, ApplyRecord) };
const candidates = { candidates: list(2, i64) };
const floor = { floor: u32(1) };
const command = { cmdArgs: text(1) };

/** Server module 48: teams, and the bosses that some of them fight. */
export const TeamUpMsg = serverModule(48, {
  getMyTeams: query(5, ofType, {
    infos: list(2, MyTeamInfo),
    appliedMarks: list(3, AppliedMarks),
    invites: list(4, TeamEntry),
  }),
  myTeamUpdate: push(35, { info: one(1, MyTeamInfo), roleIds: list(2, i64) }),
  getPlayerTeam: query(43, player, { info: one(2, MyTeamInfo) }),
  getTeamEntry: query(54, ofType, { entry: one(2, TeamEntry) }),

  // ---------------------------------------------------------------- finding a team

  getTeamList: query(7, ofType, teams),
  queryTeams: query(11, ofType, teams),
  searchTeams: query(32, { id: u32(1), teamType: u32<TeamUpType>(2), name: text(3) }, teams),
  teamsUpdate: push(42, { teams: list(1, TeamEntry) }),
  teamListUpdate: push(56, { teams: list(1, TeamEntry) }),
  joinTeam: ask(13, { id: u32(1), teamType: u32<TeamUpType>(2), byInvite: bool(3) }, {}),
  appliedMarksUpdate: push(75, { marks: one(1, AppliedMarks) }),
  refuseInvite: ask(26, { teamType: u32<TeamUpType>(1), teamId: i64(2) }, {}),
  newInvite: push(53, { err: u32(1), team: one(2, TeamEntry) }),
  inviteRemoved: push(76, { teamType: u32<TeamUpType>(1), removedTeamId: i64(2) }),

  // ---------------------------------------------------------------- the player's own team

  createTeam: ask(
    9,
    {
      name: text(1),
      floor: u32(2),
      teamType: u32<TeamUpType>(3),
      /** The stage that members must have passed; 0 is none. */
      stageLimit: u64(4),
      /** Nobody has to wait for the captain's word. */
      freeJoin: bool(6),
      isPublic: bool(7),
    },
    team,
  ),
  editTeam: ask(49, { name: text(1), stageLimit: u64(2), freeJoin: bool(4) }, team),
  quitTeam: ask(22, ofType, teams),
  kickMember: ask(24, player, team),
  /** All members in their new order. */
  setTeam: ask(28, { roleIds: list(1, i64), teamType: u32<TeamUpType>(2) }, team),
  transferCaptain: ask(30, player, team),
  recruit: ask(73, {}, { entry: one(2, TeamEntry) }),

  getApplyList: query(16, ofType, { records: list(2, ApplyRecord) }),
  agreeApply: ask(18, player, { ...team, ...records }),
  refuseApply: ask(20, player, { ...team, ...records }),
  newApply: push(34, { record: one(1, ApplyRecord) }),
  applyRemoved: push(41, { teamType: u32<TeamUpType>(1), roleId: i64(2) }),

  getFriendCandidates: query(45, ofType, candidates),
  getUnionCandidates: query(47, ofType, candidates),
  invitePlayer: ask(51, { teamType: u32<TeamUpType>(1), targetId: i64(2) }, {}),

  // ---------------------------------------------------------------- bosses

  challenge: ask(36, floor, { players: list(2, PlayerBrief) }, { once: true }),
  challengeResult: push(38, { info: one(1, MyTeamInfo), reward: one(2, SReward) }),
  claimFloorReward: ask(39, floor, { info: one(2, MyTeamInfo), reward: one(3, SReward) }),
  teamBattleRoundsUpdate: push(59, { battle: one(1, TeamBattleRounds) }),
  enterTeamBattle: query(60, {}, { battle: one(2, TeamBattleState) }, { handleErrors: true }),
  teamBattleStateUpdate: push(62, { battle: one(1, TeamBattleState) }),
  teamBattleEnd: push(65, { sides: list(1, TeamPlayerSkills), win: bool(2) }),
  teamBattleCmd: query(70, command, { cmdArgs: text(2) }),
  teamBattleCmdPush: push(72, command),
});
