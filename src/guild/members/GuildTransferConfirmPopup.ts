import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildOpKind } from '../GuildEnum';
import { GuildModule } from '../GuildModule';
import type { GuildMember } from '../GuildMsg';
import { GuildPopupBase } from '../GuildPopupBase';
import { GuildProxy } from '../GuildProxy';
import { sampleMembers } from './sampleMembers';

/** Asks the master once more before somebody else takes the guild over. */
@RegisterClass('GuildTransferConfirmPopup')
export class GuildTransferConfirmPopup extends GuildPopupBase<GuildMember> {
  private readonly tipLb = this.c('tipLb', GameLabel);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly waysOut = [this.c('closeBtn', ColorBtn), this.c('cancelBtn', ColorBtn)];

  protected override onShow(): void {
    for (const button of this.waysOut) this.listen(button, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, this.onConfirm);
  }

  override refresh(): void {
    this.tipLb.string = `确定将掌门之位转让给${this.args.player?.name ?? ''}吗？`;
  }

  private onConfirm(): void {
    GuildProxy.Ins.operate({ opKind: GuildOpKind.Transfer, id: this.args.player?.roleId });
    this.close();
  }
}

sampleArgs(GuildTransferConfirmPopup, () => {
  sampleMembers();
  return GuildModule.Ins.memberList[0]!;
});
