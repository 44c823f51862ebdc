import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { InviteSource, type TeamUpType } from './TeamUpEnum';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';
import { TeamUpMsg } from './TeamUpMsg';

type Sends = Requests<typeof TeamUpMsg>;
type Player = Required<Sends['agreeApply']>;
/** When the server has agreed. */
type Done = () => void;

function run([done]: unknown[]): void {
  if (typeof done === 'function') done();
}

/** What goes along with a request says which type of team it was about. */
@RegisterProxy
@RegisterClass('TeamUpProxy')
export class TeamUpProxy extends ServerProxy<typeof TeamUpMsg> {
  static get Ins() {
    return single(TeamUpProxy);
  }

  constructor() {
    const teams = () => TeamUpModule.Ins;
    super(TeamUpMsg, {
      getMyTeams({ infos, invites, appliedMarks = [] }) {
        teams().setMyTeams(infos);
        teams().setInvites(invites);
        for (const marks of appliedMarks) teams().setAppliedMarks(marks);
      },
      myTeamUpdate: ({ info }) => info && teams().setMyTeamInfo(info),
      getPlayerTeam: null,
      getTeamEntry: null,

      getTeamList: answer => void teams().emit(TeamUpModuleEventType.TeamListLoaded, answer.teams ?? []),
      queryTeams: null,
      searchTeams: null,
      teamsUpdate: null,
      teamListUpdate: null,
      joinTeam: (_answer, args) => run(args),
      appliedMarksUpdate: ({ marks }) => marks && teams().setAppliedMarks(marks),
      refuseInvite: (_answer, args) => run(args),
      newInvite: ({ team }) => team && teams().addInvite(team),
      inviteRemoved: ({ teamType, removedTeamId }) => teams().removeInvite(teamType, removedTeamId),

      createTeam: ({ team }) => team && teams().onTeamCreated(team),
      editTeam: null,
      quitTeam: (_answer, args) => run(args),
      kickMember: null,
      setTeam: null,
      transferCaptain: ({ team }) => team && teams().setTeamEntry(team),
      recruit: null,

      getApplyList: ({ records }, [type]) => teams().setApplications(type as TeamUpType, records),
      agreeApply({ records, team }, [type]) {
        teams().setApplications(type as TeamUpType, records);
        if (team) teams().setTeamEntry(team);
      },
      refuseApply: ({ records }, [type]) => teams().setApplications(type as TeamUpType, records),
      newApply: ({ record }) => record && teams().addApplication(record),
      applyRemoved: ({ teamType, roleId }) => teams().removeApplication(teamType, roleId),

      getFriendCandidates: ({ candidates }, [type]) =>
        teams().setCandidates(InviteSource.friend, type as TeamUpType, candidates),
      getUnionCandidates: ({ candidates }, [type]) =>
        teams().setCandidates(InviteSource.union, type as TeamUpType, candidates),
      invitePlayer: (_answer, args) => run(args),

      challenge: null,
      challengeResult: null,
      claimFloorReward({ reward, info }, args) {
        RewardParser.Ins.apply(reward);
        if (info) teams().setMyTeamInfo(info);
        run(args);
      },
      teamBattleRoundsUpdate: null,
      enterTeamBattle: null,
      teamBattleStateUpdate: null,
      teamBattleEnd: null,
      teamBattleCmd: null,
      teamBattleCmdPush: null,
    });
  }

  /** Of all types. */
  getMyTeams(): void {
    this.send('getMyTeams');
  }

  getTeamList(teamType: TeamUpType): void {
    this.send('getTeamList', { teamType });
  }

  joinTeam(msg: Sends['joinTeam'], done: Done): void {
    this.send('joinTeam', msg, [done]);
  }

  refuseInvite(msg: Sends['refuseInvite'], done: Done): void {
    this.send('refuseInvite', msg, [done]);
  }

  createTeam(msg: Sends['createTeam']): void {
    this.send('createTeam', msg);
  }

  quitTeam(msg: Sends['quitTeam'], done: Done): void {
    this.send('quitTeam', msg, [done]);
  }

  kickMember(msg: Player): void {
    this.send('kickMember', msg);
  }

  setTeam(msg: Sends['setTeam']): void {
    this.send('setTeam', msg);
  }

  transferCaptain(msg: Player): void {
    this.send('transferCaptain', msg);
  }

  getApplyList(teamType: TeamUpType): void {
    this.send('getApplyList', { teamType }, [teamType]);
  }

  agreeApply(msg: Player): void {
    this.send('agreeApply', msg, [msg.teamType]);
  }

  refuseApply(msg: Player): void {
    this.send('refuseApply', msg, [msg.teamType]);
  }

  getCandidates(source: InviteSource, teamType: TeamUpType): void {
    const command = source === InviteSource.friend ? 'getFriendCandidates' : 'getUnionCandidates';
    this.send(command, { teamType }, [teamType]);
  }

  invitePlayer(msg: Sends['invitePlayer'], done: Done): void {
    this.send('invitePlayer', msg, [done]);
  }

  /** The captain leads the team against that floor's boss. */
  challenge(msg: Sends['challenge']): void {
    this.send('challenge', msg);
  }

  claimFloorReward(msg: Sends['claimFloorReward'], done?: Done): void {
    this.send('claimFloorReward', msg, [done]);
  }
}
