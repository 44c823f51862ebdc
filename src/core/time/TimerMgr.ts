import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import { ObjectPool, type PoolObject } from '../pool/ObjectPool';
import { TickMgr } from './TickMgr';

type Callback<Args extends unknown[]> = (...args: Args) => void;

@RegisterClass('TimerEntry')
export class TimerEntry implements PoolObject {
  id = 0;
  /** Seconds; 0 fires once. */
  interval = 0;
  /** On the scheduler's clock. */
  due = 0;
  args?: unknown[];
  callback?: Callback<unknown[]>;

  run(): void {
    this.callback?.(...(this.args ?? []));
  }

  impl(): void {}

  recover(): void {
    this.id = 0;
    this.interval = 0;
    this.due = 0;
    this.args = undefined;
    this.callback = undefined;
  }
}

/**
 * Calls functions later. Its clock is the sum of the frame times, so it stands still while the game does
 * and runs faster with it. Keep the id to cancel a timer.
 */
@RegisterClass('TimerMgr')
export class TimerMgr {
  static get Ins() {
    return single(TimerMgr);
  }

  /** Ascending by due time; timers due at once keep the order in which they were made. */
  private readonly _timers: TimerEntry[] = [];
  private _id = 0;
  private _now = 0;
  private _realNow = 0;

  constructor() {
    TickMgr.Ins.addTicker(this);
  }

  /** Seconds of game time. */
  get now(): number {
    return this._now;
  }

  /** The same without the time scale. */
  get realNow(): number {
    return this._realNow;
  }

  /** In the next tick; from a timer's callback still in the same one, so there it must not call itself for ever. */
  callFew<Args extends unknown[]>(fn: Callback<Args>, ...args: Args): number {
    return this.addTimer(0, 0, fn, args);
  }

  once<Args extends unknown[]>(delay: number, fn: Callback<Args>, ...args: Args): number {
    return this.addTimer(delay, 0, fn, args);
  }

  /** Fires first after one interval. */
  loop<Args extends unknown[]>(interval: number, fn: Callback<Args>, ...args: Args): number {
    return this.addTimer(interval, interval, fn, args);
  }

  remove(id: number): void {
    const index = this._timers.findIndex(entry => entry.id === id);
    if (index >= 0) ObjectPool.Ins.recover(this._timers.splice(index, 1)[0]);
  }

  dispose(): void {
    for (const entry of this._timers.splice(0)) ObjectPool.Ins.recover(entry);
  }

  /** Fires everything that is due, also what comes due meanwhile. */
  tick(dt: number): void {
    this._now += dt;
    const { timeScale } = TickMgr.Ins;
    if (timeScale > 0) this._realNow += dt / timeScale;
    for (let entry = this._timers[0]; entry && entry.due <= this._now; entry = this._timers[0]) {
      this._timers.shift();
      if (entry.interval > 0) {
        entry.due = this.nextDue(entry);
        this.insert(entry);
        entry.run();
      } else {
        entry.run();
        ObjectPool.Ins.recover(entry);
      }
    }
  }

  /** A loop that fell behind fires once and goes on at the multiples of its interval. */
  private nextDue({ due, interval }: TimerEntry): number {
    const next = due + interval;
    return next < this._now ? this._now - (this._now % interval) + interval : next;
  }

  private addTimer<Args extends unknown[]>(delay: number, interval: number, fn: Callback<Args>, args: Args): number {
    const entry = ObjectPool.Ins.impl(TimerEntry)!;
    entry.id = ++this._id;
    entry.interval = interval;
    // A timer that is never due would hold up all those behind it.
    entry.due = this._now + (delay || 0);
    entry.args = args;
    entry.callback = fn as Callback<unknown[]>;
    this.insert(entry);
    return entry.id;
  }

  private insert(entry: TimerEntry): void {
    let low = 0;
    let high = this._timers.length;
    while (low < high) {
      const middle = (low + high) >> 1;
      const other = this._timers[middle]!;
      if (other.due < entry.due || (other.due === entry.due && other.id < entry.id)) low = middle + 1;
      else high = middle;
    }
    this._timers.splice(low, 0, entry);
  }
}
