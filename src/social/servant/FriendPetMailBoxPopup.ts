import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { PetMailStatus } from './FriendPetEnum';
import type { FriendPetMailItem } from './FriendPetMailItem';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetModuleEventType } from './FriendPetModuleEventType';
import type { PetMail } from './FriendPetMsg';
import { FriendPetProxy } from './FriendPetProxy';
import { samplePetMails } from './sampleServants';

/** Letters about all fights between masters and servants that the player had a part in. */
@RegisterClass('FriendPetMailBoxPopup')
export class FriendPetMailBoxPopup extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly list = this.c('mails', ScrollListView<FriendPetMailItem>);
  private readonly lb_capacity = this.c('lb_capacity', GameLabel);
  private readonly btn_deleteAll = this.c('btn_deleteAll', ColorBtn);
  private readonly btn_readAll = this.c('btn_readAll', ColorBtn);

  override onOpen(): void {
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    this.listen(FriendPetModule.Ins, FriendPetModuleEventType.MailChanged, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.btn_deleteAll, TouchEventType.Click, this.onDeleteAll);
    this.listen(this.btn_readAll, TouchEventType.Click, this.onReadAll);
    FriendPetProxy.Ins.getPetMails();
  }

  override refresh(): void {
    const mails = FriendPetModule.Ins.getMails().sort(
      (a, b) => Number(isRead(a)) - Number(isRead(b)) || b.sendDt - a.sendDt,
    );
    const capacity = ConfigUtil.getConfig('petMailMax') ?? 100;
    this.list.updateItems(mails.map(mail => ({ mail })));
    this.lb_capacity.string = `${mails.length}/${capacity}（最多保留${capacity}封邮件）`;
    this.btn_readAll.isGrey = !FriendPetModule.Ins.hasUnreadMail();
  }

  private onDeleteAll(): void {
    if (FriendPetModule.Ins.getMails().length) FriendPetProxy.Ins.delAllPetMails();
  }

  private onReadAll(): void {
    if (FriendPetModule.Ins.hasUnreadMail()) FriendPetProxy.Ins.readAllPetMails();
  }
}

const isRead = ({ status }: PetMail) => status !== PetMailStatus.Unread;

sampleArgs(FriendPetMailBoxPopup, () => void samplePetMails());
