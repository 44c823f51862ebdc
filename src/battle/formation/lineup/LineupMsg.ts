import { type Decoded, i32, i64, list, message, one, text } from '../../../net/message/message';
import { ask, push, query, serverModule } from '../../../net/message/serverModule';
import { Equip } from '../../../net/records/Equip';
import { Fish } from '../../../net/records/Fish';
import { Hero } from '../../../net/records/Hero';
import { Magical } from '../../../net/records/Magical';
import { Rune } from '../../../net/records/Rune';
import { ToyRecord } from '../../../net/records/ToyRecord';

/** Heroes and gear are copies: what the player owns stays where it is. */
export const LineupTeamInfo = message({
  heroes: list(1, Hero),
  equips: list(2, Equip),
  toys: list(4, ToyRecord),
  runes: list(8, Rune),
  magicals: list(9, Magical),
  fishes: list(10, Fish),
  teamId: i32(11),
  power: i64(12),
  teamName: text(13),
});
export interface LineupTeamInfo extends Decoded<typeof LineupTeamInfo> {}

/** A rune with its slot, or a spirit with its place among those of its kind. */
export const LineupGearRef = message({ uuid: text(1), pos: i32(2) });
export interface LineupGearRef extends Decoded<typeof LineupGearRef> {}

/** A hero and what it wears there, all by the uuids under which the player owns them. */
export const LineupSlotInfo = message({
  heroUuid: text(1),
  pos: i32(2),
  /** Whose levels the hero has there: its own, or those of one with which it resonates. */
  mapUuid: text(3),
  /** One at most, as of treasures. */
  magicalUuids: list(4, text),
  heroArtifactUuids: list(5, text),
  runeUuidInfos: list(6, LineupGearRef),
  fishUuidInfos: list(7, LineupGearRef),
});
export interface LineupSlotInfo extends Decoded<typeof LineupSlotInfo> {}

/** The line-up that fights for a function. */
export const LineupFuncTeam = message({ funcId: i32(1), teamId: i32(2) });
export interface LineupFuncTeam extends Decoded<typeof LineupFuncTeam> {}

const funcTeams = { funcTeams: list(2, LineupFuncTeam) };

/** Server module 77: teams whose heroes wear things of their own. */
export const LineupMsg = serverModule(77, {
  getLineups: query(4, {}, { teams: list(2, LineupTeamInfo), funcTeams: list(3, LineupFuncTeam) }),
  renameLineup: ask(6, { teamId: i32(1), teamName: text(2) }, {}),
  /** The whole team. */
  saveLineup: ask(
    8,
    { teamId: i32(1), battleFormationTeamInfo: one(2, message({ slots: list(1, LineupSlotInfo) })) },
    { team: one(2, LineupTeamInfo) },
  ),
  /** Those that have changed. */
  lineupsPush: push(10, { teams: list(1, LineupTeamInfo) }),
  setLineupFunc: ask(12, { funcId: i32(1), teamId: i32(2) }, funcTeams),
  lineupFuncsPush: push(15, { funcTeams: list(1, LineupFuncTeam) }),
});
