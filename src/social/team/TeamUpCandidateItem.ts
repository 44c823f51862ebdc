import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { field } from '../../engine/fields';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpPersonItem } from './TeamUpPersonItem';

/** Somebody whom the player may invite. */
@RegisterClass('TeamUpCandidateItem')
export class TeamUpCandidateItem extends TeamUpPersonItem {
  @field inviteBtn!: ColorBtn;

  private get isInvited(): boolean {
    return TeamUpModule.Ins.isInvited(this.data.teamType, this.data.player.roleId);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.inviteBtn, TouchEventType.Click, this.onInvite);
  }

  override onRefresh(): void {
    super.onRefresh();
    this.showButton();
  }

  private showButton(): void {
    const { isInvited } = this;
    this.inviteBtn.setData({
      label: isInvited ? '已邀请' : '邀请',
      color: isInvited ? BtnColor.INACTIVE : BtnColor.INVITE,
    });
  }

  /** By the time of the answer the row may show somebody else. */
  private onInvite(): void {
    const { teamType, player } = this.data;
    if (this.isInvited) toast.show('已邀请');
    else TeamUpModule.Ins.invitePlayer(teamType, player.roleId, () => this.showButton());
  }
}
