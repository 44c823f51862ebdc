/*
 * Lets the player ask for a code by message and then bind the phone with it. Both questions go
 * through phoneService, which answers with a refusal to show or with nothing, and nothing means
 * success. The time of the last message is static and so outlives the window, and the button's
 * label counts the wait down. A successful bind is handed to RoleModule, and the window closes.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EditBox } from '../../engine/components/EditBox';
import { readEntries } from '../../net/entity/RewardList';
import { platformPort } from '../../platform/platformPort';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { RoleModule } from '../RoleModule';
import { bindPhone, sendCode } from './phoneService';

/** Seconds from one message with a code to the next. */
const COOLDOWN = 60;
/** Here testers play, who bind a phone without asking anybody. */
const testChannels = ['test', 'stable'];

/** A phone for the account, and a reward for it. */
@RegisterClass('PhoneBindPopup')
export class PhoneBindPopup extends PopupView {
  /** In server seconds; closing the window doesn't bring the next message sooner. */
  static lastSendTime = 0;

  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly et_phone = this.c('et_phone', EditBox);
  private readonly et_code = this.c('et_code', EditBox);
  private readonly et_name = this.c('et_name', EditBox);
  private readonly sendBtn = this.c('sendBtn', ColorBtn);
  private readonly bindBtn = this.c('bindBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  /** Until a code can be sent again. */
  private get wait(): number {
    // Sent at 1000 and read at 1020, this leaves 60 - 20 = 40. If the last time lies in the
    // future, the wait is 0, so a clock that went back doesn't lengthen it.
    const passed = TimeMgr.Ins.serverTime() - PhoneBindPopup.lastSendTime;
    return passed >= 0 ? Math.max(0, COOLDOWN - passed) : 0;
  }

  override refresh(): void {
    // An answer dropped after a change of player never reaches the callback that lifts the lock,
    // so it is lifted here too.
    this.bindBtn.locked = false;
    this.rewards.things = readEntries(ConfigUtil.getConfig<string>('phoneBindRewards'));
    this.showWait();
  }

  protected override onShow(): void {
    this.listen(this.sendBtn, TouchEventType.Click, this.send);
    this.listen(this.bindBtn, TouchEventType.Click, this.bind);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.everySecond(() => this.showWait());
  }

  private showWait(): void {
    const { wait } = this;
    this.sendBtn.string = wait ? `${wait}秒` : '获取验证码';
  }

  private send(): void {
    const { wait } = this;
    const phone = this.et_phone.string;
    if (!phone) toast.show('请输入手机号');
    else if (wait) toast.show(`发送频繁，请${wait}秒后再试`);
    else {
      sendCode(phone, refusal => toast.show(refusal ?? '验证码发送成功'));
      // Counted from the question, not from the answer, so a refused message costs the wait as
      // well.
      PhoneBindPopup.lastSendTime = TimeMgr.Ins.serverTime();
      this.showWait();
    }
  }

  private bind(): void {
    const [phone, code, name] = [this.et_phone.string, this.et_code.string, this.et_name.string];
    if (!phone) toast.show('请输入手机号');
    else if (!code) toast.show('请输入验证码');
    else if (!name) toast.show('请输入姓名');
    else if (testChannels.includes(platformPort.config().channel)) this.onBound(phone);
    else {
      // Locked before the call, because the answer can come back at once, for instance when no
      // service host is set. Locking afterwards would then leave the button dead.
      this.bindBtn.locked = true;
      bindPhone(phone, code, name, refusal => {
        this.bindBtn.locked = false;
        if (refusal) toast.show(refusal);
        else this.onBound(phone);
      });
    }
  }

  /** The number goes to the server as soon as the account counts as bound. */
  private onBound(phone: string): void {
    toast.show('绑定成功');
    // Has to come before isBound: setting that can send the report at once, and it would go out
    // without this number.
    RoleModule.Ins.conditionTag = phone;
    RoleModule.Ins.isBound = true;
    this.close();
  }
}

sampleArgs(PhoneBindPopup, () => undefined);
