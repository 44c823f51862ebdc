import { TimeMgr } from '../../core/time/TimeMgr';
import type { Label } from '../../engine/components/Label';
import { drivers, type TimerId } from '../../engine/drivers';
import { ActModule } from '../ActModule';

/** Writes every second how much time is left. */
export class ActCountdown {
  private timer?: TimerId;

  /** Until the activity ends. */
  start(id: number, label: Label, textOf: (seconds: number) => string): void {
    this.until(ActModule.Ins.getEndTime(id), label, textOf);
  }

  /** Until another time, in server seconds, with which `onEnd` comes. */
  until(end: number, label: Label, textOf: (seconds: number) => string, onEnd?: () => void): void {
    this.stop();
    const show = () => {
      const left = end - TimeMgr.Ins.serverTime();
      if (left > 0 || !onEnd) {
        label.string = textOf(left);
        return;
      }
      this.stop();
      onEnd();
    };
    this.timer = drivers.clock.setInterval(show, 1000);
    show();
  }

  stop(): void {
    drivers.clock.clear(this.timer);
    this.timer = undefined;
  }
}
