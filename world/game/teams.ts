import { placesOf, TeamUpType } from '../../src/social/team/TeamUpEnum';
import { TeamUpMsg } from '../../src/social/team/TeamUpMsg';
import { clock, now } from '../clock';
import { briefOf } from './briefs';
import { Friends } from './friends';
import { Membership } from './guild/Guilds';
import { isPlayed, neighbours, playerOf } from './neighbours';
import { answers } from './server/answers';
import type { Player } from './server/Player';
import { world } from './server/world';

const REFUSED = { err: 1 };
/** Milliseconds in which somebody who is made up decides. */
const SOON = 5000;

const types = [TeamUpType.TeamChallenge, TeamUpType.TeamGoal, TeamUpType.TeamIdle] as const;

interface Terms {
  name: string;
  /** The stage that new members must have passed. */
  stageLimit: number;
  /** Nobody needs the captain's word. */
  freeJoin: boolean;
  /** Others find it by themselves. */
  isPublic: boolean;
}

class Team {
  readonly founder: number;
  leader: number;
  /** Who wants to come in, and since when. */
  readonly applicants = new Map<number, number>();

  constructor(
    readonly id: number,
    readonly type: TeamUpType,
    public members: readonly number[],
    readonly terms: Terms,
  ) {
    this.founder = this.leader = members[0]!;
  }

  /** Free places. */
  get room(): number {
    return placesOf(this.type) - this.members.length;
  }

  get entry() {
    const { id, type: teamType, leader, terms } = this;
    const members = this.members.map(roleId => ({ player: briefOf(roleId) }));
    const power = members.reduce((sum, { player }) => sum + player.power, 0);
    const { name, stageLimit, freeJoin } = terms;
    return { teamType, team: { id, name, leader, members, power, stageLimit, freeJoin } };
  }

  recordOf(roleId: number) {
    return { member: { player: briefOf(roleId) }, dt: this.applicants.get(roleId) ?? 0, teamType: this.type };
  }

  get records() {
    return [...this.applicants.keys()].map(roleId => this.recordOf(roleId));
  }
}

/** All teams, of made-up players and of those who play. */
export class Teams {
  private all: readonly Team[] = [];
  private lastId = 7000;

  constructor() {
    for (const type of types) {
      const team = (places: readonly number[], terms: Partial<Terms>) => {
        const members = places.map(i => neighbours[i]!);
        const { name } = briefOf(members[0]!);
        this.found(type, members, { name, stageLimit: 0, freeJoin: false, isPublic: true, ...terms });
      };
      team([9, 3], {});
      team([4], { freeJoin: true });
      team([11, 8], { stageLimit: 60 });
      team([5, 6], { isPublic: false }); // it invites everybody
    }
  }

  found(type: TeamUpType, members: readonly number[], terms: Terms): Team {
    const team = new Team(++this.lastId, type, members, terms);
    this.all = [...this.all, team];
    return team;
  }

  ofType(type: TeamUpType): readonly Team[] {
    return this.all.filter(team => team.type === type);
  }

  find(type: TeamUpType, id: number): Team | undefined {
    return this.ofType(type).find(team => team.id === id);
  }

  /** The one in which somebody is. */
  of(roleId: number, type: TeamUpType): Team | undefined {
    return this.ofType(type).find(({ members }) => members.includes(roleId));
  }

  /** Made-up players who are in no team and want to be in none. */
  loners(type: TeamUpType, num: number): number[] {
    const isBusy = (id: number) => this.ofType(type).some(team => team.members.includes(id) || team.applicants.has(id));
    return Array.from({ length: 200 }, (_, i) => neighbours[0]! + i)
      .filter(id => !isBusy(id))
      .slice(0, num);
  }

  join(team: Team, roleId: number): boolean {
    if (!team.room || this.of(roleId, team.type)) return false;
    team.members = [...team.members, roleId];
    for (const { applicants } of this.ofType(team.type)) applicants.delete(roleId);
    tellMembers(team);
    tellMarks(roleId, team.type);
    return true;
  }

  /** Made-up players don't go on with a team that somebody else has founded. */
  leave(team: Team, roleId: number): void {
    team.members = team.members.filter(id => id !== roleId);
    if (team.leader === roleId) team.leader = team.members[0] ?? 0;
    const isOver = isPlayed(team.founder) && !team.members.some(isPlayed);
    if (isOver || !team.members.length) this.all = this.all.filter(each => each !== team);
    tellMembers(team);
  }
}

const teams = () => world.get(Teams);

/** By which teams the player is invited. */
class Invites {
  ids: readonly number[] = types.map(type => teams().ofType(type)[3]!.id);

  get entries() {
    return types.flatMap(type =>
      teams()
        .ofType(type)
        .filter(({ id, room }) => room && this.ids.includes(id))
        .map(({ entry }) => entry),
    );
  }

  drop(id: number): void {
    this.ids = this.ids.filter(each => each !== id);
  }
}

// ---------------------------------------------------------------- what players hear unasked

/** The client keeps no type without an entry. */
const infoOf = (roleId: number, teamType: TeamUpType) => ({
  teamType,
  entry: teams().of(roleId, teamType)?.entry ?? { teamType },
});

function tell(roleId: number, type: TeamUpType): void {
  const player = playerOf(roleId);
  player.afterAnswer(() => player.push(TeamUpMsg, 'myTeamUpdate', { info: infoOf(roleId, type) }));
}

function tellMembers({ members, type }: Team): void {
  for (const roleId of members) tell(roleId, type);
}

const marksOf = (roleId: number, teamType: TeamUpType) => ({
  teamType,
  list: Object.fromEntries(
    teams()
      .ofType(teamType)
      .flatMap(({ id, applicants }) => (applicants.has(roleId) ? [[id, applicants.get(roleId)!]] : [])),
  ),
});

function tellMarks(roleId: number, type: TeamUpType): void {
  const player = playerOf(roleId);
  player.afterAnswer(() => player.push(TeamUpMsg, 'appliedMarksUpdate', { marks: marksOf(roleId, type) }));
}

// ---------------------------------------------------------------- who comes to whom

/** In at once, or with the captain's word: who is made up gives it after a moment. */
function apply(team: Team, roleId: number): void {
  if (team.terms.freeJoin) {
    teams().join(team, roleId);
    return;
  }
  team.applicants.set(roleId, now());
  const captain = playerOf(team.leader);
  if (!isPlayed(team.leader)) clock.later(SOON, () => team.applicants.has(roleId) && teams().join(team, roleId));
  else captain.afterAnswer(() => captain.push(TeamUpMsg, 'newApply', { record: team.recordOf(roleId) }));
}

/** A team with a player in it gets company, one after the other. A place stays free for somebody who plays. */
function attract(team: Team, num: number): void {
  for (const [i, roleId] of teams().loners(team.type, num).entries())
    clock.later(SOON * (i + 1), () => {
      if (team.room > 1 && team.members.some(isPlayed)) apply(team, roleId);
    });
}

function invite(team: Team, roleId: number): void {
  const invited = playerOf(roleId);
  if (!isPlayed(roleId)) {
    clock.later(SOON, () => teams().join(team, roleId));
    return;
  }
  const invites = invited.get(Invites);
  invites.drop(team.id);
  invites.ids = [...invites.ids, team.id];
  invited.push(TeamUpMsg, 'newInvite', { team: team.entry });
}

/** The team that the player leads. */
function ledBy({ roleId }: Player, type: TeamUpType): Team | undefined {
  const team = teams().of(roleId, type);
  return team?.leader === roleId ? team : undefined;
}

export const teamPlay = answers(TeamUpMsg, {
  getMyTeams: (_request, player) => ({
    infos: types.map(type => infoOf(player.roleId, type)),
    appliedMarks: types.map(type => marksOf(player.roleId, type)),
    invites: player.get(Invites).entries,
  }),

  getTeamList: ({ teamType }) => ({
    teams: teams()
      .ofType(teamType)
      .filter(({ room, terms }) => room && terms.isPublic)
      .map(({ entry }) => entry),
  }),
  joinTeam({ id, teamType, byInvite }, player) {
    const { roleId } = player;
    const team = teams().find(teamType, id);
    const invites = player.get(Invites);
    if (!team?.room || teams().of(roleId, teamType)) return REFUSED;
    if (byInvite) {
      if (!invites.ids.includes(id)) return REFUSED;
      for (const { id } of teams().ofType(teamType)) invites.drop(id);
      teams().join(team, roleId);
    } else {
      if (briefOf(roleId).stage < team.terms.stageLimit) return REFUSED;
      apply(team, roleId);
    }
    attract(team, 1);
    return {};
  },
  refuseInvite({ teamId }, player) {
    player.get(Invites).drop(teamId);
    return {};
  },

  createTeam({ teamType, name, stageLimit, freeJoin, isPublic }, { roleId }) {
    if (!name || teams().of(roleId, teamType)) return REFUSED;
    const team = teams().found(teamType, [roleId], { name, stageLimit, freeJoin, isPublic });
    if (isPublic) attract(team, 2);
    return { team: team.entry };
  },
  quitTeam({ teamType }, { roleId }) {
    const team = teams().of(roleId, teamType);
    if (!team) return REFUSED;
    teams().leave(team, roleId);
    return {};
  },
  kickMember({ roleId, teamType }, player) {
    const team = ledBy(player, teamType);
    if (!team?.members.includes(roleId)) return REFUSED;
    teams().leave(team, roleId);
    tell(roleId, teamType);
    return { team: team.entry };
  },
  setTeam({ roleIds = [], teamType }, player) {
    const team = ledBy(player, teamType);
    if (!team || [...roleIds].sort().join() !== [...team.members].sort().join()) return REFUSED;
    team.members = roleIds;
    tellMembers(team);
    return { team: team.entry };
  },
  transferCaptain({ roleId, teamType }, player) {
    const team = ledBy(player, teamType);
    if (!team?.members.includes(roleId)) return REFUSED;
    team.leader = roleId;
    tellMembers(team);
    return { team: team.entry };
  },

  getApplyList: ({ teamType }, player) => ({ records: ledBy(player, teamType)?.records ?? [] }),
  agreeApply({ roleId, teamType }, player) {
    const team = ledBy(player, teamType);
    if (!team?.applicants.has(roleId) || !teams().join(team, roleId)) return REFUSED;
    return { team: team.entry, records: team.records };
  },
  refuseApply({ roleId, teamType }, player) {
    const team = ledBy(player, teamType);
    if (!team?.applicants.delete(roleId)) return REFUSED;
    tellMarks(roleId, teamType);
    return { team: team.entry, records: team.records };
  },

  getFriendCandidates: ({ teamType }, player) => ({
    candidates: player.get(Friends).ids.filter(id => !teams().of(id, teamType)),
  }),
  getUnionCandidates: ({ teamType }, player) => ({
    candidates: [...(player.get(Membership).guild?.members.keys() ?? [])].filter(id => !teams().of(id, teamType)),
  }),
  invitePlayer({ teamType, targetId }, player) {
    const team = teams().of(player.roleId, teamType);
    if (!team?.room || teams().of(targetId, teamType)) return REFUSED;
    invite(team, targetId);
    return {};
  },
});
