import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { TeamMember } from '../../net/records/Team';
import type { TeamUpType } from './TeamUpEnum';
import { TeamUpMemberItem } from './TeamUpMemberItem';
import { TeamUpModule } from './TeamUpModule';

/** The places of the player's team: the captain has the first one. A tap beside them closes what one of them offers. */
@RegisterClass('TeamUpMembers')
export class TeamUpMembers extends BaseComponent {
  /** Behind them. */
  @field ground!: Node;

  private get places(): TeamUpMemberItem[] {
    return this.node.getComponentsInChildren(TeamUpMemberItem);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.ground, 'touch-end', () => {
      for (const place of this.places) place.closeMenu();
    });
  }

  /** `labelOf` says what stands below each name; without a member for a free place. */
  show(teamType: TeamUpType, labelOf?: (member?: TeamMember) => string): void {
    const { leader, members = [] } = TeamUpModule.Ins.getMyTeam(teamType)?.entry?.team ?? {};
    const isLeader = ({ player }: TeamMember) => player?.roleId === leader;
    const ordered = [...members.filter(isLeader), ...members.filter(member => !isLeader(member))];
    this.places.forEach((place, i) => {
      const member = ordered[i];
      place.data = { info: member?.player, labelStr: labelOf?.(member), teamType };
    });
  }
}
