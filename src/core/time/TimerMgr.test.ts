/*
 * Checks when and in which order timers and tickers run, and how the time scale changes their
 * clock. Time moves only by the frame times that the tests hand to `TickMgr`, which passes them on
 * to the scheduler; callbacks write names into the shared `log`. The exact clock values need both
 * managers to begin each test with fresh state.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { engine } from '../../engine/Engine';
import { setErrorReporter } from '../../engine/report';
import { EaseType } from '../enums/EaseType';
import { TickMgr } from './TickMgr';
import { TimerMgr } from './TimerMgr';

let log: string[];
const note = (what: string) => void log.push(what);
const timers = () => TimerMgr.Ins;

/**
 * Each number is a frame of its own: for a loop of 1 second `ticks(1, 1, 1)` gives three rounds,
 * `ticks(3)` only one.
 */
function ticks(...times: number[]) {
  for (const dt of times) TickMgr.Ins.tick(dt);
}

beforeEach(() => {
  log = [];
  // Creating the scheduler adds it to the tickers; otherwise frames before a test's first timer
  // would not count on its clock.
  timers();
});

test('a timer fires in the tick in which its time has come, those due at once in the order of their making', () => {
  timers().once(2, note, 'late');
  timers().once(1, note, 'first');
  timers().once(1, note, 'second');
  ticks(0.5, 0.5);
  expect(log).toEqual(['first', 'second']);
  ticks(0.5);
  expect(log).toHaveLength(2);
  ticks(0.5, 5);
  expect(log).toEqual(['first', 'second', 'late']);
  expect(timers().now).toBe(7);
});

test('loops keep their order from round to round', () => {
  for (const name of ['a', 'b', 'c']) timers().loop(1, note, name);
  ticks(1, 1, 1);
  expect(log.join('')).toBe('abcabcabc');
});

test('a loop that fell behind fires once and goes on at the multiples of its interval', () => {
  ticks(0.3);
  timers().loop(1, note, 'x');
  // Due at 1.3, the loop fires at 3.5. As 2.3 has passed too, its next round is 3.5 - 0.5 + 1 = 4.
  ticks(3.2);
  expect(log).toEqual(['x']);
  ticks(0.4);
  expect(log).toEqual(['x']);
  ticks(0.1);
  expect(log).toEqual(['x', 'x']);
});

test('callFew waits for the next tick, but from a callback it still fires in the same one', () => {
  timers().callFew(() => {
    note('outer');
    timers().callFew(note, 'inner');
  });
  timers().callFew(note, 'next');
  expect(log).toEqual([]);
  ticks(0);
  // All three are due at 0 and rank by id, so 'inner', made last, comes after 'next'.
  expect(log).toEqual(['outer', 'next', 'inner']);
});

test('a loop may end itself and start another timer, which gets a new id', () => {
  const id = timers().loop(1, () => {
    note('loop');
    // Works because a loop is back in the list before its callback runs.
    timers().remove(id);
    timers().once(1, note, 'after');
  });
  const cancelled = timers().once(1, note, 'never');
  timers().remove(cancelled);
  timers().remove(0);
  ticks(1, 1);
  timers().remove(id);
  ticks(1, 1);
  expect(log).toEqual(['loop', 'after']);
});

test('a missing delay does not hold up the timers behind it', () => {
  timers().once(undefined as never, note, 'at once');
  timers().once(1, note, 'later');
  ticks(1);
  expect(log).toEqual(['at once', 'later']);
});

test('the time scale speeds up timers and the engine, not the real clock', () => {
  TickMgr.Ins.timeScale = 2;
  expect(engine.timeScale).toBe(2);
  timers().once(2, note, 'x');
  ticks(1);
  expect(log).toEqual(['x']);
  expect([timers().now, timers().realNow]).toEqual([2, 1]);
  // With `true` the second counts unscaled: 2 + 1 = 3.
  TickMgr.Ins.tick(1, true);
  expect(timers().now).toBe(3);
  TickMgr.Ins.pause();
  ticks(1);
  TickMgr.Ins.resume();
  TickMgr.Ins.baseScale = 1;
  ticks(1);
  expect(timers().now).toBe(4);
});

test('tickers run from the last added to the first, whoever comes or goes meanwhile', () => {
  const report = vi.fn();
  setErrorReporter(report);
  const ticker = (name: string, act = () => {}) => ({
    tick: () => {
      note(name);
      act();
    },
  });
  const low = ticker('low');
  const fresh = ticker('fresh');
  const broken = ticker('broken', () => {
    throw new Error('broken');
  });
  const high = ticker('high', () => {
    TickMgr.Ins.removeTicker(low);
    TickMgr.Ins.removeTicker(high);
    TickMgr.Ins.addTicker(fresh);
  });
  for (const each of [low, ticker('middle'), broken, high, high]) TickMgr.Ins.addTicker(each);
  ticks(1);
  // 'low' is removed before its turn, and the error in 'broken' does not stop 'middle'.
  expect(log).toEqual(['high', 'broken', 'middle']);
  expect(report).toHaveBeenCalledOnce();
  ticks(1);
  expect(log.slice(3)).toEqual(['fresh', 'broken', 'middle']);
});

test('the time scale changes gradually, also up from a standstill', () => {
  const ticker = TickMgr.Ins;
  ticker.timeScale = 0;
  ticker.tweenTimeScale(9, null, 9, EaseType.Linear, () => note('replaced'));
  ticker.tweenTimeScale(1, null, 2, EaseType.Linear, () => {
    note('done');
    ticker.tweenTimeScale(1, null, 1, EaseType.Linear);
  });
  ticks(0.5);
  // Halfway from 0 to 2, and the same tick already uses the new scale: 0.5 * 1 = 0.5. The tween
  // itself needs unscaled time, or it would never leave 0.
  expect([ticker.timeScale, timers().now]).toEqual([1, 0.5]);
  ticks(0.5);
  expect([ticker.timeScale, log]).toEqual([2, ['done']]);
  ticks(1);
  expect(engine.timeScale).toBe(1);
});
