import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { Toggle } from '../../engine/components/Toggle';
import { SDKMgr } from '../../platform/SDKMgr';
import { accept, agreements } from '../../tools/notice/acceptance';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { UIMgr } from '../../ui/view/UIMgr';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { LoginFlowEventType } from '../config/LoginFlowEventType';
import { NoticeAgreementType } from '../config/NoticeAgreementType';
import { LoginFlow } from '../login/LoginFlow';

/** Asks the player to agree to both agreements at once, and offers to read them. */
@RegisterClass('UserProtoPanel')
export class UserProtoPanel extends PopupView {
  override closeOnMaskTap = false;
  private readonly hasRead = this.c('hasRead', Toggle);
  private readonly agreeBtn = this.c('agreeBtn', ColorBtn);
  private readonly refuseBtn = this.c('refuseBtn', ColorBtn);
  /** In the text, and beside the check box. */
  private readonly privacyLinks = ['privacy1', 'privacy2'].map(name => this.c(name, ScaleButton));
  private readonly userLinks = ['user1', 'user2'].map(name => this.c(name, ScaleButton));

  override onOpen(): void {
    this.hasRead.isChecked = false;
  }

  protected override onShow(): void {
    for (const link of this.privacyLinks) {
      this.listen(link, TouchEventType.Click, () => read(NoticeAgreementType.Privacy));
    }
    for (const link of this.userLinks) this.listen(link, TouchEventType.Click, () => read(NoticeAgreementType.User));
    this.listen(this.agreeBtn, TouchEventType.Click, this.agree);
    this.listen(this.refuseBtn, TouchEventType.Click, () => SDKMgr.Ins.sdk.exitGame());
  }

  private agree(): void {
    if (!this.hasRead.isChecked) {
      toast.show('请先阅读并勾选同意《隐私政策》和《用户协议》');
      return;
    }
    accept(agreements);
    this.close();
    LoginFlow.Ins.emit(LoginFlowEventType.AgreementAccepted);
  }
}

const read = (kind: NoticeAgreementType) =>
  UIMgr.Ins.open('NoticeAgreementPopup', ViewLayerType.Window, { kind, hideBtn: true });
