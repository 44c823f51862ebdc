import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { drivers } from '../../engine/drivers';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { AgentMgr } from '../login/AgentMgr';

/** Milliseconds between two looks at the server list. */
const PAUSE = 5000;
/** Servers open by the time of China, wherever the player is. Seconds. */
const ZONE = 8 * 3600;

/** The player's server opens later. Until then they can look whether there is another one. */
@RegisterClass('ServerOpenNotice')
export class ServerOpenNotice extends PopupView {
  /** Closing the window doesn't shorten the pause. Milliseconds since 1970. */
  private static lastRetry = 0;

  override closeOnMaskTap = false;
  private readonly text = this.c('text', ImageRichText);
  private readonly retryBtn = this.c('retryBtn', ColorBtn);

  override onOpen(): void {
    const date = new Date((AgentMgr.Ins.openInfo.openTime + ZONE) * 1000);
    const day = `${date.getUTCFullYear()}年${date.getUTCMonth() + 1}月${date.getUTCDate()}日`;
    this.text.string = `服务器于${day}${date.getUTCHours()}点开启`;
  }

  protected override onShow(): void {
    this.listen(this.retryBtn, TouchEventType.Click, this.retry);
    this.showPause();
    this.everySecond(() => this.showPause());
  }

  /** Milliseconds. Nothing is left when the device's clock has been set back. */
  private get pauseLeft(): number {
    const passed = drivers.clock.now() - ServerOpenNotice.lastRetry;
    return passed < 0 ? 0 : PAUSE - passed;
  }

  private showPause(): void {
    const seconds = Math.ceil(this.pauseLeft / 1000);
    this.retryBtn.string = seconds > 0 ? `${seconds}秒` : '重试';
  }

  private retry(): void {
    if (this.pauseLeft > 0) {
      toast.show('操作过于频繁，请稍后再试');
      return;
    }
    ServerOpenNotice.lastRetry = drivers.clock.now();
    AgentMgr.Ins.fetchServerList();
    this.close();
  }
}

sampleArgs(ServerOpenNotice, () => {
  AgentMgr.Ins.openTime = 1_893_463_200;
  return undefined;
});
