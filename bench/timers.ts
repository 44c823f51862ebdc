import { TickMgr } from '../src/core/time/TickMgr';
import { TimerMgr } from '../src/core/time/TimerMgr';
import { useHeadlessDrivers } from '../src/engine/headless/drivers';
import type { BenchRow } from './BenchRow';

const TIMERS = 2000;
const FRAMES = 600;

/** Countdowns of a second each, none due in the same frame as the next. */
export default async function bench(): Promise<BenchRow[]> {
  useHeadlessDrivers();
  let calls = 0;
  for (let i = 0; i < TIMERS; i++) TimerMgr.Ins.loop(1 + i / TIMERS, () => calls++);
  const times: number[] = [];
  for (let frame = 0; frame < FRAMES; frame++) {
    const begin = performance.now();
    TickMgr.Ins.tick(1 / 60);
    times.push(performance.now() - begin);
  }
  if (!calls) throw new Error('No timer has run');
  const value = times.sort((a, b) => a - b)[FRAMES >> 1]!;
  return [{ name: 'frame with 2,000 running timers', value, unit: 'ms', limit: 'under 1 ms', ok: value < 1 }];
}
