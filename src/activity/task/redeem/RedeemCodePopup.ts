import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { EditBox } from '../../../engine/components/EditBox';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { redeemCode } from './redeemCode';

/** Seconds from one code to the next. */
const PAUSE = 3.5;

/** For the codes that players find outside of the game. */
@RegisterClass('RedeemCodePopup')
export class RedeemCodePopup extends PopupView {
  private readonly editBox = this.c('editBox', EditBox);
  private readonly btn_ope = this.c('btn_ope', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** Runs while the player has to wait. */
  private pause = 0;

  /** What is typed would else stand behind the code of last time. */
  override onOpen(): void {
    this.editBox.string = '';
  }

  protected override onShow(): void {
    this.listen(this.btn_ope, TouchEventType.Click, this.send);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.untilHidden(() => this.endPause());
  }

  private send(): void {
    const { string } = this.editBox;
    if (this.pause) toast.show('请求太频繁了');
    else if (!string) toast.show('请输入内容');
    else {
      this.pause = TimerMgr.Ins.once(PAUSE, () => this.endPause());
      redeemCode(string.replace(' ', ''), message => {
        toast.show(message);
        if (this.editBox.string === string) this.editBox.string = ''; // the next code may stand there by now
      });
    }
  }

  private endPause(): void {
    TimerMgr.Ins.remove(this.pause);
    this.pause = 0;
  }
}

sampleArgs(RedeemCodePopup, () => undefined);
