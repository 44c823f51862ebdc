import type { Label } from '../../engine/components/Label';
import { drivers, type TimerId } from '../../engine/drivers';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseComponent } from '../base/BaseComponent';
import { RegisterClass } from '../base/RegisterClass';
import { formatCountdown, formatHMS } from './timeTexts';

/** Counts a label down, once a second of real time. */
@RegisterClass('CountdownLabel')
export class CountdownLabel extends BaseComponent {
  @field timeNode?: Node;
  @field lb_time?: Label;

  /** Seconds; below 0 when nothing runs. */
  private leftTime = -1;
  private doneCallback?: () => void;
  private _target?: object;
  private formatKind = 1;
  private timer?: TimerId;

  showNode(): void {
    if (this.timeNode) this.timeNode.active = true;
  }

  hideNode(): void {
    if (this.timeNode) this.timeNode.active = false;
  }

  /** `done` comes one second after 0 was shown. `formatKind` is 1 for 01:02:03 and 2 for 1时2分. */
  runCountdown(seconds = 0, done?: () => void, target?: object, formatKind = 1): void {
    this.stop();
    if (seconds < 0) {
      this.hideNode();
      return;
    }
    this.leftTime = seconds;
    this.doneCallback = done;
    this._target = target;
    this.formatKind = formatKind;
    this.resume();
  }

  /** The time left is kept. */
  stop(): void {
    drivers.clock.clear(this.timer);
    this.timer = undefined;
  }

  override onEnable(): void {
    super.onEnable();
    if (this.leftTime >= 0 && !this.timer) this.resume();
  }

  override onDisable(): void {
    super.onDisable();
    this.reset();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.reset();
  }

  private resume(): void {
    this.timer = drivers.clock.setInterval(() => this.tickCountdown(), 1000);
    this.tickCountdown();
  }

  private tickCountdown(): void {
    if (!this.isValid) {
      this.reset();
      return;
    }
    const left = this.leftTime--;
    if (left >= 0) {
      if (this.lb_time) this.lb_time.string = this.formatKind === 2 ? formatCountdown(left) : formatHMS(left);
      return;
    }
    this.stop();
    this.doneCallback?.call(this._target);
  }

  private reset(): void {
    this.stop();
    this.leftTime = -1;
    this.doneCallback = undefined;
    this._target = undefined;
    this.formatKind = 1;
  }
}
