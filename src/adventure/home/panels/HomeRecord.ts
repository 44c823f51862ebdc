import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { Switch } from '../../../data/SwitchKey';
import { drivers } from '../../../engine/drivers';
import { RecordStateType } from '../../../platform/record/RecordStateType';
import { ScreenRecorder } from '../../../platform/record/ScreenRecorder';
import { SDKMgr } from '../../../platform/SDKMgr';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { HangupRes } from '../../HangupRes';

/** Milliseconds. */
const TAP_PAUSE = 1000;

/** Records the screen, where the host can do that. */
@RegisterClass('HomeRecord')
export class HomeRecord extends NodePanel {
  private readonly button = this.c('recordBtn', ColorBtn);
  private readonly time = this.c('lb_record', GameLabel);
  /** Milliseconds. */
  private tappedAt = 0;
  /** Server seconds. */
  private startedAt = 0;

  protected override onShow(): void {
    const { Start, End, Error: Failed } = RecordStateType;
    this.root!.active = SDKMgr.Ins.getSwitch<number>(Switch.RecordBtn, 0) === 1;
    this.listen(this.button, TouchEventType.Click, this.onTap);
    this.listen(ScreenRecorder.Ins, Start, () => {
      this.startedAt = TimeMgr.Ins.serverTime();
      this.draw();
    });
    for (const type of [End, Failed]) this.listen(ScreenRecorder.Ins, type, this.draw);
    this.everySecond(() => this.draw());
    this.draw();
  }

  private draw(): void {
    const { isRecording } = ScreenRecorder.Ins;
    if (!isRecording) this.startedAt = 0;
    const seconds = TimeMgr.Ins.serverTime() - this.startedAt;
    this.button.setIcon(HangupRes.getUiPath(this.startedAt ? 'btn_pause_red' : 'btn_camera'));
    this.time.string = this.startedAt ? TimeMgr.Ins.formatHMS(seconds) : '';
  }

  private onTap(): void {
    const now = drivers.clock.now();
    const isTooSoon = now - this.tappedAt < TAP_PAUSE;
    this.tappedAt = now;
    if (isTooSoon) toast.show('按钮点击频繁');
    else if (ScreenRecorder.Ins.isRecording) ScreenRecorder.Ins.stopRecord();
    else ScreenRecorder.Ins.startRecord();
  }
}
