/*
 * Keeps the hero teams that a player sets up for single functions, by `funcId`, and answers the
 * requests that read and change them. One class holds several teams for a function and which of
 * them is in use, the other a single team with a `petUuid`. A change that the player asks for is
 * worked out on new arrays and stored only when the heroes fit together; otherwise the old team
 * stays. Positions and team ids count from 1 in requests and answers, and become an index by
 * taking 1 away. Where nobody has been placed, the main team fights.
 */
import { FormationMsg } from '../../../src/battle/formation/teams/FormationMsg';
import { HeroPosMsg } from '../../../src/battle/formation/teams/HeroPosMsg';
import { HeroPosChange } from '../../../src/hero/HeroPosChange';
import { Heroes, TEAM_SIZE } from '../hero/heroes';
import { resetLevels } from '../hero/heroService';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';

/** Uuids; the first one stands on position 1. Empty positions are empty texts. */
type Team = readonly string[];

const REFUSED = { err: 1 };
/**
 * A new array for each call, always of full length, so that a position can be found by its index
 * even when it is empty.
 */
const nobody = (): Team => Array.from({ length: TEAM_SIZE }, () => '');

/** With somebody else on the position, or nobody. Two of the same team change places. */
function replaced(team: Team, pos: number, uuid: string): string[] {
  // Read before anything moves, because it goes to the place that `uuid` leaves. With ['a', 'b',
  // ''], position 1 and 'b', the map gives ['a', 'a', ''] and `with` then makes it ['b', 'a', ''].
  // An empty `uuid` skips the exchange and only clears the position. Both callers make sure that
  // somebody stands on `pos`, so the index lies within the team.
  const before = team[pos - 1] ?? '';
  return team.map(other => (uuid && other === uuid ? before : other)).with(pos - 1, uuid);
}

/** Without the hero, or only if the partner stands there whom it can't stand with any longer. */
const left = (team: Team, leaving: string, partner?: string): Team =>
  !partner || team.includes(partner) ? team.map(uuid => (uuid === leaving ? '' : uuid)) : team;

/** Those who fight, each with the place on which they stand. */
function standing(player: Player, team: Team) {
  const heroes = player.get(Heroes);
  // A uuid that finds no hero drops out, but the others keep their places: if only the second one
  // is found, the result is a single record with `pos` 2.
  return team.flatMap((uuid, i) => {
    const hero = heroes.find(uuid);
    return hero ? { ...heroes.recordOf(hero), pos: i + 1 } : [];
  });
}

/** The teams that a player keeps for functions which let them choose between several. */
export class Formations {
  /**
   * A `curTeamId` of 0 means that no team has been chosen yet.
   */
  private readonly byFunc = new Map<number, { curTeamId: number; teams: readonly Team[] }>();

  constructor(private readonly player: Player) {}

  /**
   * The first question about a function creates its entry, so even reading makes it appear in
   * `infos`. The result is the kept object itself, not a copy: `arrange` and `useTeam` write to
   * it.
   */
  of(funcId: number) {
    const known = this.byFunc.get(funcId) ?? { curTeamId: 0, teams: [nobody(), nobody(), nobody()] };
    this.byFunc.set(funcId, known);
    return known;
  }

  /** False when heroes can't stand together, or one would stand in two teams. */
  arrange(funcId: number, change: (teams: string[][]) => void): boolean {
    // `change` may alter the arrays as it likes, since it gets copies. They replace the kept teams
    // only after the check, all at once.
    const heroes = this.player.get(Heroes);
    const teams = this.of(funcId).teams.map(team => [...team]);
    change(teams);
    // Empty positions have to go first, or two of them would count as the same hero standing
    // twice.
    const placed = teams.flat().filter(Boolean);
    const isAllowed = new Set(placed).size === placed.length && teams.every(team => heroes.fitTogether(team));
    if (isAllowed) this.of(funcId).teams = teams;
    return isAllowed;
  }

  leave(hero: string, partner?: string): void {
    // No check is needed for taking somebody away. A team that loses its last hero stays in the
    // list, and `heroesOf` then falls back on the main team.
    for (const func of this.byFunc.values()) func.teams = func.teams.map(team => left(team, hero, partner));
  }

  /** Those who fight in that team, by default the one in use. As long as nobody stands there, the main team does. */
  heroesOf(funcId: number, teamId = this.of(funcId).curTeamId) {
    // With a `curTeamId` of 0 the index is -1, which finds nothing and so leads to the main team.
    const team = this.of(funcId).teams[teamId - 1];
    return standing(this.player, team?.some(Boolean) ? team : this.player.get(Heroes).team);
  }

  team(funcId: number, teamId: number) {
    const team = this.of(funcId).teams[teamId - 1] ?? nobody();
    // By position, without the empty ones: ['a', '', 'c'] becomes { 1: 'a', 3: 'c' }.
    const heros = Object.fromEntries(team.flatMap((uuid, i) => (uuid ? [[i + 1, uuid]] : [])));
    return { heros, power: this.player.get(Heroes).powerOfTeam(team) };
  }

  info(funcId: number) {
    const { curTeamId, teams } = this.of(funcId);
    return { curTeamId, teams: Object.fromEntries(teams.map((_, i) => [i + 1, this.team(funcId, i + 1)])) };
  }

  onHeroesChanged(): void {
    for (const [funcId, { teams }] of this.byFunc) {
      // Functions whose teams are all empty are left out, as they show no hero who could have
      // changed.
      if (teams.flat().some(Boolean)) this.player.push(FormationMsg, 'infoPush', { funcId, info: this.info(funcId) });
    }
  }

  get infos() {
    return Object.fromEntries([...this.byFunc.keys()].map(funcId => [funcId, this.info(funcId)]));
  }
}

export const formations = answers(FormationMsg, {
  allInfos: (_request, player) => ({ funcInfos: player.get(Formations).infos }),
  funcInfo: ({ funcId }, player) => player.get(Formations).info(funcId),
  putHero({ funcId, teamId, heroUuid, pos }, player) {
    const kept = player.get(Formations);
    // Only an empty position takes somebody. A hero who already stands elsewhere in these teams
    // isn't moved: `arrange` finds the uuid twice and refuses.
    const isFree = !kept.of(funcId).teams[teamId - 1]?.[pos - 1];
    const put = (teams: string[][]) => void (teams[teamId - 1]![pos - 1] = heroUuid);
    return isFree && kept.arrange(funcId, put) ? { info: kept.team(funcId, teamId) } : REFUSED;
  },
  setHero({ funcId, teamId, pos, newUuid, kind }, player) {
    const kept = player.get(Formations);
    // Remembered now, because after `arrange` the position holds somebody else, and `resetLevels`
    // needs the one who has left.
    const before = kept.of(funcId).teams[teamId - 1]?.[pos - 1];
    const set = (teams: string[][]) => void (teams[teamId - 1] = replaced(teams[teamId - 1]!, pos, newUuid));
    if (!before || !kept.arrange(funcId, set)) return REFUSED;
    const reset = kind === HeroPosChange.Remove ? resetLevels(player, before) : {};
    return { info: kept.team(funcId, teamId), ...reset };
  },
  moveHero({ funcId, teamId, fromPos, toPos, toTeamId }, player) {
    const kept = player.get(Formations);
    const move = (teams: string[][]) => {
      const [from, to] = [teams[teamId - 1]!, teams[toTeamId - 1]!];
      // The right side is read in full before anything is written, so this also works within one
      // team, where `from` and `to` are the same array. Moving to an empty position leaves an
      // empty text behind.
      [from[fromPos - 1], to[toPos - 1]] = [to[toPos - 1]!, from[fromPos - 1]!];
    };
    return kept.arrange(funcId, move) ? { info: kept.info(funcId) } : REFUSED;
  },
  useTeam({ funcId, teamId }, player) {
    const func = player.get(Formations).of(funcId);
    // An empty team can't be put to use, nor can id 0, so a function that has chosen once doesn't
    // return to 0 this way.
    if (!func.teams[teamId - 1]?.some(Boolean)) return REFUSED;
    func.curTeamId = teamId;
    return {};
  },
  copyTeam({ funcId, fromTeamId, toTeamId }, player) {
    const kept = player.get(Formations);
    // The two teams change places as a whole. A second copy of the same heroes would break the
    // rule in `arrange` that nobody stands in two teams.
    const swap = (teams: string[][]) => {
      [teams[fromTeamId - 1], teams[toTeamId - 1]] = [teams[toTeamId - 1]!, teams[fromTeamId - 1]!];
    };
    return kept.arrange(funcId, swap) ? { funcInfos: { [funcId]: kept.info(funcId) } } : REFUSED;
  },
});

/** The teams that a player keeps for functions which have one each. */
export class FuncTeams {
  /**
   * Has an entry only where a team was saved, and that team has at least one hero: `save` refuses
   * an empty one and `leave` deletes it.
   */
  private readonly byFunc = new Map<number, { team: Team; petUuid: string }>();

  constructor(private readonly player: Player) {}

  /** Until the player has chosen, the main team fights. */
  teamOf(funcId: number): Team {
    return this.byFunc.get(funcId)?.team ?? this.player.get(Heroes).team;
  }

  /**
   * Without a `petUuid` the one saved earlier stays, so changing heroes doesn't lose it.
   */
  save(funcId: number, team: Team, petUuid = this.byFunc.get(funcId)?.petUuid ?? '') {
    const heroes = this.player.get(Heroes);
    if (!team.some(Boolean) || !heroes.fitTogether(team)) return REFUSED;
    this.byFunc.set(funcId, { team, petUuid });
    return { team: this.recordOf(funcId) };
  }

  /** Where nobody is left the main team fights again. */
  leave(hero: string, partner?: string): void {
    for (const [funcId, kept] of this.byFunc) {
      kept.team = left(kept.team, hero, partner);
      // The `petUuid` goes with the entry. Deleting the current entry of a Map doesn't disturb the
      // loop over it.
      if (!kept.team.some(Boolean)) this.byFunc.delete(funcId);
    }
  }

  heroesOf(funcId: number) {
    return standing(this.player, this.teamOf(funcId));
  }

  /** Nobody has to stand there any more. */
  dismiss(funcId: number): void {
    this.byFunc.delete(funcId);
    // The record has nothing but its `funcId`, unlike those of `recordOf`, which would fill in the
    // main team here.
    this.player.push(HeroPosMsg, 'teamsPush', { teams: [{ funcId }] });
  }

  onHeroesChanged(): void {
    const { funcIds } = this;
    if (funcIds.length) this.player.push(HeroPosMsg, 'teamsPush', { teams: funcIds.map(id => this.recordOf(id)) });
  }

  recordOf(funcId: number) {
    const team = this.teamOf(funcId);
    const heroes = team.flatMap((uuid, i) => (uuid ? { pos: i + 1, uuid } : []));
    const { petUuid } = this.byFunc.get(funcId) ?? {};
    return { funcId, heroes, petUuid, fightCap: this.player.get(Heroes).powerOfTeam(team) };
  }

  get funcIds(): number[] {
    return [...this.byFunc.keys()];
  }
}

export const funcTeams = answers(HeroPosMsg, {
  funcTeams({ funcId }, player) {
    const kept = player.get(FuncTeams);
    // A `funcId` of 0 asks for all of them. A function that still uses the main team has no entry
    // and isn't in the answer.
    const asked = kept.funcIds.filter(each => !funcId || each === funcId);
    return { teams: asked.map(each => kept.recordOf(each)) };
  },
  // Turns the list into one text for each position. Entries with a `pos` outside the team are
  // ignored, and of two with the same `pos` the first counts.
  saveTeam: ({ funcId, heroes = [] }, player) =>
    player.get(FuncTeams).save(
      funcId,
      nobody().map((_, i) => heroes.find(({ pos }) => pos === i + 1)?.uuid ?? ''),
    ),
  setPet({ funcId, petUuid }, player) {
    const kept = player.get(FuncTeams);
    // For a function without an entry this saves the main team's line-up as its own, so that it no
    // longer follows the main team.
    return kept.save(funcId, kept.teamOf(funcId), petUuid);
  },
  changeHero({ funcId, pos, newUuid, type }, player) {
    const kept = player.get(FuncTeams);
    const team = kept.teamOf(funcId);
    const before = team[pos - 1];
    // Starts from the main team if nothing was saved. Taking away the last hero is refused,
    // because `save` takes no empty team.
    const answer = before ? kept.save(funcId, replaced(team, pos, newUuid)) : REFUSED;
    if (!before || 'err' in answer || type !== HeroPosChange.Remove) return answer;
    return { ...answer, ...resetLevels(player, before) };
  },
});
