import { RegisterClass } from '../../core/base/RegisterClass';
import { GuildModule } from '../../guild/GuildModule';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { awayFor } from '../../player/card/playerLines';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { FriendModule } from '../friend/FriendModule';
import { sampleTeams } from './sampleTeams';
import type { TeamUpCandidateItem } from './TeamUpCandidateItem';
import { InviteSource, TeamUpType } from './TeamUpEnum';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';

interface CandidateArgs {
  teamType: TeamUpType;
  inviteSource: InviteSource;
}

const sources = {
  [InviteSource.friend]: {
    loaded: TeamUpModuleEventType.FriendCandidatesLoaded,
    idsOf: (type: TeamUpType) => TeamUpModule.Ins.getFriendCandidates(type),
    find: (roleId: number) => FriendModule.Ins.getFriend(roleId)?.role,
  },
  [InviteSource.union]: {
    loaded: TeamUpModuleEventType.UnionCandidatesLoaded,
    idsOf: (type: TeamUpType) => TeamUpModule.Ins.getUnionCandidates(type),
    find: (roleId: number) => GuildModule.Ins.getMember(roleId)?.player,
  },
};

/** Friends or members of the guild who have no team yet. */
@RegisterClass('TeamUpCandidatePanel')
export class TeamUpCandidatePanel extends View<CandidateArgs> {
  override closeSound = false;
  override fitToSafeArea = false;
  private readonly list = this.c('sl_root', ScrollListView<TeamUpCandidateItem>);

  protected override onShow(): void {
    for (const { loaded } of Object.values(sources))
      this.listen(TeamUpModule.Ins, loaded, (_, [type]: [TeamUpType]) => {
        if (type === this.args.teamType && loaded === sources[this.args.inviteSource].loaded) this.refresh();
      });
    this.refresh();
  }

  /** Who is here, or was here last, comes first. */
  override refresh(): void {
    const { teamType, inviteSource } = this.args;
    const { idsOf, find } = sources[inviteSource];
    const players = (idsOf(teamType) ?? []).map(find).filter((player): player is PlayerBrief => player !== undefined);
    players.sort((a, b) => awayFor(a) - awayFor(b));
    this.list.updateItems(players.map(player => ({ player, teamType })));
  }
}

sampleArgs(TeamUpCandidatePanel, () => {
  sampleTeams();
  return { teamType: TeamUpType.TeamIdle, inviteSource: InviteSource.friend };
});
