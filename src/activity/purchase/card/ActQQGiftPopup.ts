import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { whenConfirmed } from '../../../ui/common/dialog/whenConfirmed';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import { type LinkGift, type LinkGiftClaim, type LinkGiftData, QQ_GIFT, sampleLinkGifts } from './qqGifts';

/** The player has followed a link with a gift, which comes by mail. */
@RegisterClass('ActQQGiftPopup')
export class ActQQGiftPopup extends BaseActPopup<readonly LinkGift[], LinkGiftData> {
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly btn_go = this.c('btn_go', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** Until the gift has been asked for. */
  private isNew = false;

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.isNew = true;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.rewards.things = listOf(this.info?.config).find(([id]) => id === QQ_GIFT)?.[1][0]?.[1];
    if (this.isShown) this.claim();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.btn_go, TouchEventType.Click, this.goToMails);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.claim();
  }

  /** Once an opening. Who has had it already is told so. */
  private claim(): void {
    if (!this.isNew || !this.info || !this.data) return;
    this.isNew = false;
    if (!listOf(this.data.received).includes(QQ_GIFT)) {
      this.act<LinkGiftClaim>({ kind: 1, id: QQ_GIFT });
      return;
    }
    const btnPresets = { confirm: { text: '确认', color: BtnColor.YELLOW } };
    whenConfirmed({ message: '您已领取过此礼包，可前往邮箱查看', noCancelBtn: true, btnPresets }, () =>
      this.goToMails(),
    );
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    super.onActionResult(request, answer);
    toast.show('礼包已发送至邮箱');
  }

  private goToMails(): void {
    UIMgr.Ins.open('MailBoxView', ViewLayerType.Window);
    this.close();
  }
}

sampleArgs(ActQQGiftPopup, () => sampleAct(EATYE.Act36, sampleLinkGifts, {}));
