import { TimeMgr } from '../../core/time/TimeMgr';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { sampleFriends } from '../friend/sampleFriends';
import { InviteSource, TeamUpType } from './TeamUpEnum';
import { TeamUpModule } from './TeamUpModule';
import { ApplyRecord, MyTeamInfo, TeamEntry } from './TeamUpMsg';

const { TeamIdle, TeamGoal } = TeamUpType;
const names = ['听雪楼主', '一剑霜寒十四州的白衣客', '阿紫', '南宫问天', '小满', '青衫客'];

/** For previews: the player leads a team of that type, and is invited to others that have a goal. */
export function sampleTeams(own = TeamIdle): void {
  sampleFriends();
  const teams = TeamUpModule.Ins;
  const { roleId = 0, name, power, avatar } = RoleModule.Ins.info ?? {};
  const others = names.map((name, i): Sent<typeof PlayerBrief> => {
    const look = { level: 80 - 9 * i, avatar: `hero/head_${1003 + i}`, skinId: 1001 + (i % 4) };
    return { roleId: 100_900 + i, name, power: 2_589_900 / (i + 1), stage: 90 - 8 * i, ...look };
  });
  const self = { roleId, name, power, avatar };
  const entryOf = (id: number, teamType: TeamUpType, players: readonly Sent<typeof PlayerBrief>[], stageLimit = 0) => {
    const [leader] = players;
    const members = players.map((player, i) => ({ player, key: 160 - 45 * i }));
    return {
      teamType,
      team: { id, name: leader!.name, leader: leader!.roleId, members, power: 5_119_000, stageLimit },
    };
  };
  const entry = { ...entryOf(1, own, [self, others[0]!, others[1]!]), floor: 3 };
  teams.setMyTeamInfo(ProtoCodec.create(MyTeamInfo, { teamType: own, entry, floor: 3, claimed: [1] }));
  const dt = TimeMgr.Ins.serverTime() - 600;
  teams.setApplications(
    own,
    others.slice(2).map(player => ProtoCodec.create(ApplyRecord, { teamType: own, dt, member: { player } })),
  );
  const inviting = [others.slice(0, 4), others.slice(1, 3), others.slice(5)];
  teams.setInvites(
    inviting.map((players, i) => ProtoCodec.create(TeamEntry, entryOf(i + 2, TeamGoal, players, 20 * i))),
  );
  teams.setCandidates(
    InviteSource.friend,
    own,
    Array.from({ length: 8 }, (_, i) => 100_888 + i),
  );
}
