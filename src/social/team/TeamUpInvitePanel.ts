import { RegisterClass } from '../../core/base/RegisterClass';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { sampleTeams } from './sampleTeams';
import type { TeamUpApplicantItem } from './TeamUpApplicantItem';
import { TeamUpType } from './TeamUpEnum';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';

/** Who has applied to the player's team. */
@RegisterClass('TeamUpInvitePanel')
export class TeamUpInvitePanel extends View<TeamUpType> {
  override closeSound = false;
  override fitToSafeArea = false;
  private readonly list = this.c('sl_root', ScrollListView<TeamUpApplicantItem>);

  protected override onShow(): void {
    const { ApplyListChanged, ApplyExpired } = TeamUpModuleEventType;
    for (const event of [ApplyListChanged, ApplyExpired])
      this.listen(TeamUpModule.Ins, event, (_, [type]: [TeamUpType]) => {
        if (type === this.args) this.refresh();
      });
    this.everySecond(() => TeamUpModule.Ins.validApplications(this.args)); // it tells when one has expired
  }

  /** The latest first. */
  override refresh(): void {
    const teamType = this.args;
    const records = [...TeamUpModule.Ins.validApplications(teamType)].reverse();
    this.list.updateItems(records.flatMap(({ member }) => (member?.player ? { player: member.player, teamType } : [])));
  }
}

sampleArgs(TeamUpInvitePanel, () => {
  sampleTeams();
  return TeamUpType.TeamIdle;
});
