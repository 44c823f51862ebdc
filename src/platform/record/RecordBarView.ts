import { RegisterClass } from '../../core/base/RegisterClass';
import { DeviceInfo } from '../../core/device/DeviceInfo';
import { TouchEventType } from '../../core/events/TouchEventType';
import { engine } from '../../engine/Engine';
import { View } from '../../ui/view/View';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { ScreenRecorder } from './ScreenRecorder';

const HEIGHT = 140;

/** Ends the recording from every screen. */
@RegisterClass('RecordBarView')
export class RecordBarView extends View {
  override blockInput = false;
  override coverNotch = true;
  private readonly bar = this.g('bar');
  private readonly stopBtn = this.c('stopBtn', ScaleButton);

  override refresh(): void {
    this.bar.height = HEIGHT + DeviceInfo.Ins.topInset;
  }

  protected override onShow(): void {
    this.listen(this.stopBtn, TouchEventType.Click, () => ScreenRecorder.Ins.stopRecord());
    this.listen(engine, 'resize', this.refresh);
  }
}
