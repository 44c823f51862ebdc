import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { toast } from '../../core/open/toast';
import { UIMgr } from '../../ui/view/UIMgr';
import { CmdType } from '../CmdType';
import { platformPort } from '../platformPort';
import { SDKMgr } from '../SDKMgr';
import { RecordStateType } from './RecordStateType';

/** Has the host record the screen, so that the player can share it. It announces each `RecordStateType`, with itself. */
@RegisterClass('ScreenRecorder')
export class ScreenRecorder extends EventDispatcher {
  static get Ins() {
    return single(ScreenRecorder);
  }

  isRecording = false;

  startRecord(): void {
    if (this.isRecording) {
      toast.show('录制中');
      return;
    }
    this.isRecording = true;
    this.tell(RecordStateType.Idle);
    askHost('start');
  }

  stopRecord(): void {
    if (platformPort.config().channel === 'test') this.onRecordStopped();
    else if (this.isRecording) {
      this.tell(RecordStateType.WaitEnd);
      askHost('stop');
    }
  }

  // ---------------------------------------------------------------- the host's answers

  onRecordStarted(): void {
    this.tell(RecordStateType.Start);
  }

  onRecordStopped(): void {
    if (!this.isRecording) return;
    this.isRecording = false;
    this.tell(RecordStateType.End);
    this.openRecordShare();
  }

  onRecordError(): void {
    if (!this.isRecording) return;
    this.isRecording = false;
    this.tell(RecordStateType.Error);
    toast.show('录屏出现错误');
  }

  openRecordShare(): void {
    UIMgr.Ins.open('RecordSharePopup', ViewLayerType.Post);
  }

  private tell(state: RecordStateType): void {
    this.emit(state, state);
  }
}

export function askHost(subType: 'start' | 'stop' | 'share' | 'abort', onAnswer?: () => void): void {
  SDKMgr.Ins.sdk.cmd({ kind: CmdType.Record, subType }, onAnswer);
}
