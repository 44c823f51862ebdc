import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildOpKind } from '../GuildEnum';
import { GuildModule } from '../GuildModule';
import { GuildModuleEventType } from '../GuildModuleEventType';
import { GuildPopupBase } from '../GuildPopupBase';
import { GuildProxy } from '../GuildProxy';
import type { GuildApplicantItem } from './GuildApplicantItem';
import { sampleMembers } from './sampleMembers';

const changes = [
  GuildModuleEventType.ApplyListLoaded,
  GuildModuleEventType.ApplicationApproved,
  GuildModuleEventType.ApplicationRejected,
  GuildModuleEventType.AllApplicationsApproved,
  GuildModuleEventType.AllApplicationsRejected,
];

/** Who wants to come into the guild: one by one, or all at once. */
@RegisterClass('GuildApplyListPopup')
export class GuildApplyListPopup extends GuildPopupBase {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly countLb = this.c('countLb', GameLabel);
  private readonly list = this.c('applicants', ScrollListView<GuildApplicantItem>);
  private readonly rejectAllBtn = this.c('rejectAllBtn', ColorBtn);
  private readonly approveAllBtn = this.c('approveAllBtn', ColorBtn);

  override onOpen(): void {
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    for (const change of changes) this.listen(GuildModule.Ins, change, () => this.refresh());
    this.listen(this.rejectAllBtn, TouchEventType.Click, () => this.answerAll(GuildOpKind.RejectAll));
    this.listen(this.approveAllBtn, TouchEventType.Click, () => this.answerAll(GuildOpKind.ApproveAll));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  /** Who has waited longest stands first. */
  override refresh(): void {
    const applications = [...GuildModule.Ins.applyList].sort((a, b) => a.applyDt - b.applyDt);
    this.list.updateItems(applications);
    this.countLb.string = String(applications.length);
    for (const button of [this.rejectAllBtn, this.approveAllBtn]) button.isGrey = !applications.length;
  }

  private answerAll(opKind: GuildOpKind): void {
    if (GuildModule.Ins.applyList.length) GuildProxy.Ins.operate({ opKind });
  }
}

sampleArgs(GuildApplyListPopup, sampleMembers);
