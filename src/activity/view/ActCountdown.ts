import { TimeMgr } from '../../core/time/TimeMgr';
import type { Label } from '../../engine/components/Label';
import { drivers, type TimerId } from '../../engine/drivers';
import { ActModule } from '../ActModule';

/** Writes every second how long an activity still goes on. */
export class ActCountdown {
  private timer?: TimerId;

  start(id: number, label: Label, textOf: (seconds: number) => string): void {
    this.stop();
    const end = ActModule.Ins.getEndTime(id);
    const show = () => {
      label.string = textOf(end - TimeMgr.Ins.serverTime());
    };
    this.timer = drivers.clock.setInterval(show, 1000);
    show();
  }

  stop(): void {
    drivers.clock.clear(this.timer);
    this.timer = undefined;
  }
}
