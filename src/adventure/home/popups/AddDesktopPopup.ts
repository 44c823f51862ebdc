import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { SDKMgr } from '../../../platform/SDKMgr';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';

/** Asks the host to put the game on the device's desktop. */
@RegisterClass('AddDesktopPopup')
export class AddDesktopPopup extends PopupView {
  private readonly addBtn = this.c('addBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.addBtn, TouchEventType.Click, () => SDKMgr.Ins.sdk.cmd({ kind: 'AddDesktop' }));
  }
}
