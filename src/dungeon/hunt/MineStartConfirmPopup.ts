import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { MineClearanceProxy } from './MineClearanceProxy';

interface StartArgs {
  /** Uuids by position. */
  formation: Readonly<Record<number, string>>;
}

/** What the player should know before the heroes go down into the tomb. */
@RegisterClass('MineStartConfirmPopup')
export class MineStartConfirmPopup extends PopupView<StartArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly cancelBtn = this.c('cancelBtn', ColorBtn);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.cancelBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, () => MineClearanceProxy.Ins.start(this.args));
  }
}

sampleArgs(MineStartConfirmPopup, () => ({ formation: {} }));
