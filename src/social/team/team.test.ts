import { beforeEach, expect, test } from 'vitest';
import { battleOf, monsters, showBattle, teamOf } from '../../../world/game/battle/battles';
import { enrolled, type Player } from '../../../world/game/server/Player';
import { teams as worldTeams } from '../../../world/game/social/playerTeams';
import { teamPlay } from '../../../world/game/social/teams';
import { newcomer } from '../../../world/states/newcomer';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { hearToasts } from '../../core/open/testing';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { RedDotKey } from '../../data/RedDotKey';
import { clock } from '../../engine/headless/drivers';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { enterGame, ingotsOf } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { TeamRole, TeamUpType } from './TeamUpEnum';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';
import { ApplyRecord } from './TeamUpMsg';
import { TeamUpProxy } from './TeamUpProxy';

const { TeamIdle, TeamGoal, TeamChallenge } = TeamUpType;

let player: Player;
let teams: TeamUpModule;

beforeEach(() => {
  player = enterGame();
  teams = TeamUpModule.Ins;
  teams.requestTeamsOnce();
});

const members = (type = TeamIdle) => teams.getMyTeam(type)?.entry?.team?.members?.length ?? 0;
const hasDot = () => RedDotMgr.Ins.hasDot(RedDotKey.TeamKind3);

test('who accepts an invitation sees a mate arrive, and the next player on the device has no team', () => {
  expect([teams.getTeamRole(TeamIdle), hasDot()]).toEqual([TeamRole.unTeam, true]);
  const [invite] = teams.getInvites(TeamIdle);
  teams.acceptInvite(TeamIdle, invite!.team!.id);
  expect([teams.getTeamRole(TeamIdle), members(), teams.getInvites(TeamIdle)]).toEqual([TeamRole.member, 3, []]);
  expect(teams.getInvites(TeamGoal)).toHaveLength(1);
  clock.advance(10);
  expect([members(), hasDot()]).toEqual([4, true]);

  ModuleRegistry.Ins.signOutAll();
  expect([teams.getTeamRole(TeamIdle), teams.getInvites(TeamGoal)]).toEqual([TeamRole.unTeam, []]);
});

/** What is announced from now on. */
function heard(): string[] {
  const events: string[] = [];
  for (const type of Object.values(TeamUpModuleEventType).filter(type => typeof type === 'number'))
    teams.on(type, (_, [about]: [unknown]) => events.push(`${TeamUpModuleEventType[type]} ${about}`), events);
  return events;
}

const found = (terms: { freeJoin?: boolean; isPublic?: boolean }) =>
  teams.createTeam({ teamType: TeamIdle, name: '道友1', isPublic: true, ...terms });

test('the captain agrees to one who has applied and refuses another', () => {
  found({});
  clock.advance(10);
  const applicants = () => teams.validApplications(TeamIdle).map(({ member }) => member!.player!.roleId);
  const [first, second] = applicants();
  expect([teams.getTeamRole(TeamIdle), members(), applicants().length]).toEqual([TeamRole.captain, 1, 2]);
  teams.agreeApply(TeamIdle, first!);
  expect([members(), applicants()]).toEqual([2, [second]]);
  teams.refuseApply(TeamIdle, second!);
  expect([members(), applicants()]).toEqual([2, []]);

  teams.kickMember({ teamType: TeamIdle, roleId: first! });
  expect(members()).toBe(1);
  teams.quitTeam({ teamType: TeamIdle });
  expect([teams.getTeamRole(TeamIdle), hasDot()]).toEqual([TeamRole.unTeam, true]);
});

test('the captain of a full team is told so, whoever they let in', () => {
  const told = hearToasts();
  found({});
  clock.advance(10);
  const [applicant] = teams.validApplications(TeamIdle).map(({ member }) => member!.player!.roleId);
  const team = worldTeams().of(player.roleId, TeamIdle)!;
  const [stranger = 0, ...mates] = worldTeams().loners(TeamIdle, 1 + team.room);
  for (const mate of mates) worldTeams().join(team, mate);
  teams.agreeApply(TeamIdle, applicant!);
  teams.invitePlayer(TeamIdle, stranger);
  expect(told).toEqual(['队伍人数已满', '队伍人数已满']);
});

test('who becomes captain learns who has applied', () => {
  const other = enrolled(100_002, newcomer);
  teamPlay.handlers.createTeam!({ teamType: TeamIdle, name: '甲', isPublic: true }, other);
  const { id } = worldTeams().of(other.roleId, TeamIdle)!;
  teams.applyToTeam({ id, teamType: TeamIdle });
  teamPlay.handlers.agreeApply!({ teamType: TeamIdle, roleId: player.roleId }, other);
  clock.advance(10);
  expect([teams.getTeamRole(TeamIdle), teams.hasValidApplications(TeamIdle)]).toEqual([TeamRole.member, false]);
  teamPlay.handlers.transferCaptain!({ teamType: TeamIdle, roleId: player.roleId }, other);
  expect([teams.getTeamRole(TeamIdle), teams.hasValidApplications(TeamIdle)]).toEqual([TeamRole.captain, true]);
});

test('nobody waits for a team that is gone', () => {
  const other = enrolled(100_002, newcomer);
  const ask = (command: 'createTeam' | 'invitePlayer' | 'quitTeam', request: object) =>
    teamPlay.handlers[command]!({ teamType: TeamIdle, ...request }, other);
  ask('createTeam', { name: '甲', isPublic: true });
  const { id } = worldTeams().of(other.roleId, TeamIdle)!;
  teams.applyToTeam({ id, teamType: TeamIdle });
  ask('invitePlayer', { targetId: player.roleId });
  const state = () => [teams.isApplied(TeamIdle, id), teams.getInvites(TeamIdle).some(({ team }) => team?.id === id)];
  expect(state()).toEqual([true, true]);
  ask('quitTeam', {});
  expect(state()).toEqual([false, false]);
});

test('what has changed while nobody was connected is told for each type, and old invitations are gone', () => {
  const [invite] = teams.getInvites(TeamGoal);
  const { client } = player;
  player.client = undefined;
  teamPlay.handlers.joinTeam!({ teamType: TeamGoal, id: invite!.team!.id, byInvite: true }, player);
  player.client = client;
  const events = heard();
  teams.onReset();
  expect(events.filter(event => event.startsWith('MyTeam'))).toEqual(['MyTeamChanged 2']);
  expect(events.filter(event => event.startsWith('Invite'))).toHaveLength(3);
  expect([teams.getInvites(TeamGoal), teams.getInvites(TeamIdle).length]).toEqual([[], 1]);
  expect(RedDotMgr.Ins.hasDot(RedDotKey.TeamKind2)).toBe(true); // for the free places
});

test('applications last an hour', () => {
  const record = (roleId: number, age: number) =>
    ProtoCodec.create(ApplyRecord, {
      teamType: TeamIdle,
      dt: TimeMgr.Ins.serverTime() - age,
      member: { player: { roleId } },
    });
  found({ isPublic: false });
  teams.setApplications(TeamIdle, [record(1, 3601), record(2, 3600), record(3, 3700), record(4, 3800)]);
  const events = heard();
  const answers: boolean[] = [];
  // windows look again when they hear of it
  teams.on(TeamUpModuleEventType.ApplyExpired, () => answers.push(teams.hasValidApplications(TeamIdle)), events);
  expect([teams.hasValidApplications(TeamIdle), answers, events]).toEqual([
    true,
    [true, true],
    ['ApplyExpired 3', 'ApplyExpired 3'],
  ]);
  expect(teams.validApplications(TeamIdle)).toHaveLength(1);
  clock.advance(1);
  expect(teams.hasValidApplications(TeamIdle)).toBe(false);
});

test('the team fights on while the window of its activity is closed, and its captain sees how it ended', () => {
  const fight = () => showBattle(player, battleOf(BattleType.TeamUp, teamOf(player), monsters([906010])));
  const events = heard();
  fight();
  fight();
  clock.advance(120);
  expect([UIMgr.Ins.isOpen('TeamBattleResultView'), events]).toEqual([false, ['BattleClosed 34']]);
  teams.createTeam({ teamType: TeamChallenge, name: '道友1' });
  fight();
  clock.advance(120);
  expect(UIMgr.Ins.isOpen('TeamBattleResultView')).toBe(true);
});

test('a captain fights for two floors, and claims the reward of the first one once', () => {
  const info = () => teams.getMyTeam(TeamChallenge);
  teams.createTeam({ teamType: TeamChallenge, name: '道友1', freeJoin: true });
  for (const floor of [1, 2]) {
    TeamUpProxy.Ins.challenge({ floor });
    clock.advance(120);
    UIMgr.Ins.close('TeamBattleResultView', true);
  }
  expect(info()).toMatchObject({ floor: 2, entry: { floor: 2 } });
  const before = ingotsOf(player);
  for (let i = 0; i < 2; i++) TeamUpProxy.Ins.claimFloorReward({ floor: 1 });
  expect([ingotsOf(player) - before, info()!.claimed]).toEqual([20, [1]]);
});
