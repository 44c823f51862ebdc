import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { askHost } from './ScreenRecorder';

/** What becomes of a finished recording. */
@RegisterClass('RecordSharePopup')
export class RecordSharePopup extends PopupView {
  private readonly shareBtn = this.c('shareBtn', ColorBtn);
  private readonly discardBtn = this.c('discardBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.shareBtn, TouchEventType.Click, () => {
      askHost('share');
      this.close();
    });
    this.listen(this.discardBtn, TouchEventType.Click, () => {
      this.close();
      askHost('abort', () => toast.show('已放弃录屏'));
    });
  }
}
