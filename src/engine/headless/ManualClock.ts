import type { Clock } from '../drivers';
import { engine } from '../Engine';
import { reportError } from '../report';

interface Timer {
  fn: () => void;
  due: number;
  /** Milliseconds between calls; absent for a single one. */
  every?: number;
}

const FRAME = 1000 / 60;

/** Time that stands still until a test moves it: timers and frames go on together. */
export class ManualClock implements Clock {
  private time = Date.UTC(2026, 0, 15, 4);
  private timers = new Set<Timer>();

  now(): number {
    return this.time;
  }

  /** Only the wall clock jumps, as when a player changes it: no timer comes due earlier. */
  set(time: number): void {
    for (const timer of this.timers) timer.due += time - this.time;
    this.time = time;
  }

  setTimeout(fn: () => void, milliseconds: number): Timer {
    return this.add({ fn, due: this.time + Math.max(0, milliseconds || 0) });
  }

  setInterval(fn: () => void, milliseconds: number): Timer {
    const every = Math.max(1, milliseconds || 0);
    return this.add({ fn, due: this.time + every, every });
  }

  clear(id: Timer | undefined): void {
    if (id) this.timers.delete(id);
  }

  get timerCount(): number {
    return this.timers.size;
  }

  /** Runs the timers that are due and a frame every 1/60 s. */
  advance(seconds: number): void {
    const end = this.time + seconds * 1000;
    for (let frames = Math.round((seconds * 1000) / FRAME); frames > 0; frames--) {
      this.runTimers(end - (frames - 1) * FRAME);
      engine.step(FRAME / 1000);
    }
    this.runTimers(end);
  }

  /** In due order; those that they set meanwhile included. */
  runTimers(until = this.time): void {
    for (;;) {
      let next: Timer | undefined;
      for (const timer of this.timers) if (timer.due <= until && (!next || timer.due < next.due)) next = timer;
      if (!next) break;
      this.time = Math.max(this.time, next.due);
      if (next.every) next.due += next.every;
      else this.timers.delete(next);
      try {
        next.fn();
      } catch (error) {
        reportError(error, 'timer');
      }
    }
    this.time = Math.max(this.time, until);
  }

  reset(): void {
    this.timers.clear();
    this.time = Date.UTC(2026, 0, 15, 4);
  }

  private add(timer: Timer): Timer {
    this.timers.add(timer);
    return timer;
  }
}
