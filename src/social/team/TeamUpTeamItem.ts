import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { NumFormat } from '../../core/text/NumFormat';
import { BtnColor } from '../../data/BtnColor';
import { field } from '../../engine/fields';
import type { TeamMember } from '../../net/records/Team';
import { RoleModule } from '../../player/RoleModule';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { placesOf, TeamListKind, type TeamUpType } from './TeamUpEnum';
import type { TeamUpHeadSlot } from './TeamUpHeadSlot';
import { TeamUpModule } from './TeamUpModule';

export interface TeamRow {
  name: string;
  teamId: number;
  teamLimit: string;
  mode: TeamListKind;
  teamType: TeamUpType;
  teamDataList: readonly TeamMember[];
  /** Of all members. */
  fightNum: number;
}

/** A team that the player may join. */
@RegisterClass('TeamUpTeamItem')
export class TeamUpTeamItem extends BaseItem<TeamRow> {
  @field nameLb!: GameLabel;
  @field fightLb!: GameLabel;
  @field limitLb!: GameLabel;
  @field heads!: LayoutListView<TeamUpHeadSlot>;
  @field addBtn!: ColorBtn;
  @field refuseBtn!: ColorBtn;

  private get isInvitation(): boolean {
    return this.data.mode === TeamListKind.Invited;
  }

  private get isApplied(): boolean {
    return !this.isInvitation && TeamUpModule.Ins.isApplied(this.data.teamType, this.data.teamId);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.addBtn, TouchEventType.Click, this.onAdd);
    this.listen(this.refuseBtn, TouchEventType.Click, () => {
      TeamUpModule.Ins.refuseInvite(this.data.teamType, this.data.teamId);
    });
  }

  override onRefresh(): void {
    const { name, teamLimit, teamType, teamDataList, fightNum } = this.data;
    this.nameLb.string = name;
    this.limitLb.string = teamLimit;
    this.fightLb.string = NumFormat.formatNum(fightNum, '队伍战力:');
    const isOwn = ({ player }: TeamMember) => player?.roleId === RoleModule.Ins.info?.roleId;
    const members = [...teamDataList.filter(isOwn), ...teamDataList.filter(member => !isOwn(member))];
    this.heads.items = Array.from({ length: placesOf(teamType) }, (_, i) => ({ player: members[i]?.player }));
    this.refuseBtn.node.active = this.isInvitation;
    this.showButton();
  }

  private showButton(): void {
    if (this.isApplied) this.addBtn.setData({ label: '已申请', color: BtnColor.GRAY });
    else this.addBtn.setData({ label: this.isInvitation ? '同意' : '申请', color: BtnColor.YELLOW });
  }

  /** By the time of the answer the row may show another team. */
  private onAdd(): void {
    const { teamType, teamId: id } = this.data;
    if (this.isInvitation) TeamUpModule.Ins.acceptInvite(teamType, id);
    else if (this.isApplied) toast.show('已申请');
    else TeamUpModule.Ins.applyToTeam({ id, teamType }, () => this.showButton());
  }
}
