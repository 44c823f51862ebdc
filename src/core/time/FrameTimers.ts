import { drivers } from '../../engine/drivers';
import { reportError } from '../../engine/report';
import { RegisterClass } from '../base/RegisterClass';
import { PoolMgr } from '../pool/PoolMgr';

/** Gets the milliseconds since its last call, times the time scale. */
type TimerMethod = (elapsed: number) => void;

/** The method runs `count` times, `delay` apart; with a count of 0 without end. */
type TimerArgs = [
  delay: number,
  count: number,
  method: TimerMethod,
  caller: unknown,
  onComplete?: (() => void) | null,
  completeTarget?: unknown,
];

@RegisterClass('TimeTimer')
export class TimeTimer {
  byFrame = false;
  /** Runs until it is removed. */
  repeat = false;
  repeatCount = 0;
  /** Frames or milliseconds. */
  delay = 0;
  /** The frame or the time of its next run. */
  exeTime = 0;
  lastTime = 0;
  method?: TimerMethod;
  caller?: unknown;
  onComplete?: (() => void) | null;
  completeTarget?: unknown;

  impl(): void {}

  recover(): void {
    this.method = undefined;
    this.caller = undefined;
    this.onComplete = undefined;
    this.completeTarget = undefined;
  }
}

/** Timers that count frames or the device's milliseconds, for whoever calls `tickTimers` in each frame. */
export class FrameTimers {
  private timeTimers: TimeTimer[] = [];
  private lastMs = drivers.clock.now();
  private frameCount = 0;
  private _timeScale = 1;
  private _speedScale = 1;

  get timerCount(): number {
    return this.timeTimers.length;
  }

  setTimeScale(scale: number): void {
    this._timeScale = scale;
  }

  setSpeedScale(scale: number): void {
    this._speedScale = scale;
  }

  getTimeScale(): number {
    return this._timeScale * this._speedScale;
  }

  /** `delay` in milliseconds. */
  doTimer(...args: TimerArgs): void {
    this.create(false, ...args);
  }

  /** `delay` in frames. */
  doFrame(...args: TimerArgs): void {
    this.create(true, ...args);
  }

  /** Replaces the timer that the same method of the same caller has. */
  create(byFrame: boolean, ...[delay, count, method, caller, onComplete, completeTarget]: TimerArgs): void {
    if (delay < 0 || count < 0 || !method) return;
    this.remove(method, caller);
    const timer = PoolMgr.Ins.impl(TimeTimer);
    this.timeTimers.push(
      Object.assign(timer, {
        byFrame,
        repeat: count === 0,
        repeatCount: count,
        delay,
        exeTime: delay + (byFrame ? this.frameCount : this.lastMs),
        lastTime: this.lastMs,
        method,
        caller,
        onComplete,
        completeTarget,
      }),
    );
  }

  hasTimer(method: TimerMethod, caller: unknown): boolean {
    return this.timeTimers.some(timer => timer.method === method && timer.caller === caller);
  }

  remove(method: TimerMethod, caller: unknown): void {
    this.removeWhere(timer => timer.method === method && timer.caller === caller);
  }

  removeTarget(caller: unknown): void {
    this.removeWhere(timer => timer.caller === caller);
  }

  tickTimers(): void {
    this.frameCount++;
    this.lastMs = drivers.clock.now();
    for (const timer of [...this.timeTimers]) {
      if (!this.timeTimers.includes(timer)) continue;
      if ((timer.byFrame ? this.frameCount : this.lastMs) < timer.exeTime) continue;
      try {
        this.run(timer);
      } catch (error) {
        reportError(error, 'timer');
      }
    }
  }

  private run(timer: TimeTimer): void {
    const { method, caller, onComplete, completeTarget } = timer;
    const elapsed = (this.lastMs - timer.lastTime) * this._timeScale;
    timer.lastTime = this.lastMs;
    timer.exeTime += timer.delay;
    // Its last run: it goes first, so that the method or the completion may start it anew.
    const isLast = !timer.repeat && --timer.repeatCount <= 0;
    if (isLast) this.removeWhere(other => other === timer);
    method?.call(caller, elapsed);
    if (isLast) onComplete?.call(completeTarget);
  }

  private removeWhere(test: (timer: TimeTimer) => boolean): void {
    const removed = this.timeTimers.filter(test);
    if (!removed.length) return;
    this.timeTimers = this.timeTimers.filter(timer => !removed.includes(timer));
    for (const timer of removed) PoolMgr.Ins.recover(timer);
  }
}
