import { i64, list, message, one, u32, u64 } from '../../net/message/message';

// The server tells of the team's battle in these, too. What the player sees comes as any other battle.

export enum TeamBattleStatus {
  Zero = 0,
  Battle = 1,
}

export enum TeamUnitKind {
  Zero = 0,
  Player = 1,
  Creep = 2,
}

export enum TeamAreaShape {
  Zero = 0,
  One = 1,
  Cross = 2,
  Sector = 3,
  Circle = 5,
  Rage = 12,
}

const TeamBattleUnit = message({
  roleId: u64(1),
  entityKind: u32<TeamUnitKind>(2),
  hp: i64(3),
  typ: u32(5),
  maxLife: u64(6),
});

const TeamTargetArea = message({ pos: list(1, u32), typ: u32<TeamAreaShape>(2) });

const TeamBattleAction = message({
  entityId: u32(1),
  casterId: u32(2),
  value: i64(3),
  hp: i64(4),
  skillId: i64(5),
  areas: list(6, TeamTargetArea),
  status: u32(7),
});

const TeamBattleRound = message({ round: u32(1), index: u32(2), resNum: u32(3), actions: list(4, TeamBattleAction) });

export const TeamBattleRounds = message({ rounds: list(2, TeamBattleRound), floor: u32(3) });

export const TeamBattleState = message({
  fighters: list(1, TeamBattleUnit),
  status: u32<TeamBattleStatus>(2),
  /** Server seconds. */
  beginDt: u64(3),
  battle: one(4, TeamBattleRounds),
  floor: u32(5),
});

const TeamSkillState = message({ code: u32(1) });

export const TeamPlayerSkills = message({ roleId: u64(1), heroes: list(2, TeamSkillState) });
