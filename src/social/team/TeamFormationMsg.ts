import { list, message, one, text, u32 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';

const TeamHeroSlot = message({ uuid: text(1), slot: u32(2) });
const HeroTeam = message({ heros: list(1, TeamHeroSlot), petUuid: text(3), teamNo: u32(4) });
const FuncTeams = message({ kind: u32(1), teams: list(2, HeroTeam) });

/** Server module 35: teams of heroes for each function. Nothing in the game uses them yet. */
export const TeamFormationMsg = serverModule(35, {
  getFuncTeams: query(5, { kind: u32(1) }, { groups: list(2, FuncTeams) }),
  setTeam: ask(7, { groups: one(1, FuncTeams) }, { groups: one(2, FuncTeams) }),
  funcTeamsPush: push(9, { group: one(2, FuncTeams) }),
});
