import { EventDispatcher } from '../../core/events/EventDispatcher';
import { drivers } from '../../engine/drivers';
import type { HookStateType } from '../../ui/widgets/HookStateType';

type Pairs = readonly (readonly [from: number, to: number])[];

interface GameTimer {
  begin: number;
  time: number;
  /** By mover: from where to where. Nothing for one that has arrived. */
  ways: Map<string, Pairs | undefined>;
}

/** What moves in the stacking game moves while a timer runs. */
export class TowerTimers extends EventDispatcher {
  protected readonly timers = new Map<HookStateType, GameTimer>();

  startTimer(name: HookStateType, milliseconds: number): void {
    this.timers.set(name, { begin: drivers.clock.now(), time: milliseconds, ways: new Map() });
  }

  isRunning(name: HookStateType): boolean {
    const timer = this.timers.get(name);
    return timer !== undefined && drivers.clock.now() <= timer.begin + timer.time;
  }

  /** Each mover keeps the way that it names at first. */
  animate(name: HookStateType, pairs: Pairs, apply: (...values: number[]) => void, mover: { name: string }): void {
    const timer = this.timers.get(name);
    if (!timer) return;
    const { begin, time, ways } = timer;
    if (!ways.has(mover.name)) ways.set(mover.name, pairs);
    const way = ways.get(mover.name);
    if (!way) return;
    const share = Math.min(1, (drivers.clock.now() - begin) / time);
    apply(...way.map(([from, to]) => from + (to - from) * share));
    if (share === 1) ways.set(mover.name, undefined);
  }
}
