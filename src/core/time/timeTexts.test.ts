/*
 * Checks the texts for durations and dates, and a countdown shown on a label. The text tables and
 * date patterns are plain input and output, while the countdown tests build a node tree and move
 * the headless `clock` by hand, so seconds pass without waiting. A `clock.timerCount` of 0 shows
 * that a countdown left no timer running.
 */
import { expect, test, vi } from 'vitest';
import { Label } from '../../engine/components/Label';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { CountdownLabel } from './CountdownLabel';
import { DurationFormat } from './DurationFormat';
import { TimeMgr } from './TimeMgr';

const HOUR = 3600;
const DAY = 24 * HOUR;

test.each([
  ['formatHMS', { 0: '00:00:00', 3661: '01:01:01', [100 * HOUR]: '100:00:00', [-5]: '00:00:00' }],
  ['formatDuration', { 0: '0天0小时', 30: '小于1分钟', 61: '1分钟', [2 * HOUR]: '2时' }],
  ['formatDuration', { [DAY]: '1天', [DAY + HOUR]: '1天1时', [31 * DAY]: '1个月' }],
  ['formatCountdown', { 0: '', 59: '59秒', 60: '1分0秒', [HOUR]: '1时0分', [DAY]: '1天0时' }],
  ['formatOffline', { 1: '在线', 2: '离线：1分钟', [HOUR]: '离线：1小时', [1.5 * HOUR]: '离线：1小时' }],
  ['formatOffline', { [2 * DAY]: '离线: 2天', [31 * DAY]: '离线：1月' }],
  ['formatAgo', { 1: '在线', 2: '1分钟前', [HOUR]: '1小时前', [DAY]: '1天前', [61 * DAY]: '2个月前' }],
] as const)('%s %j', (format, texts: Record<string, string>) => {
  // Keys and values come in the same order, whole numbers ascending and then the text key '-5', so
  // each text still meets its seconds.
  const seconds = Object.keys(texts).map(Number);
  expect(seconds.map(each => TimeMgr.Ins[format](each))).toEqual(Object.values(texts));
});

test('dates follow a pattern, each field once', () => {
  const time = new Date(2026, 2, 5, 9, 7, 3, 45).getTime();
  const patterns = ['yyyy-MM-dd hh:mm:ss', 'yy/M/d h:m:s.S', 'q季 yyyy M M'];
  expect(patterns.map(pattern => DurationFormat.formatTime(time, pattern))).toEqual([
    '2026-03-05 09:07:03',
    '26/3/5 9:7:3.45',
    '1季 2026 3 M',
  ]);
  clock.set(time);
  expect(DurationFormat.nowText()).toBe('2026/3/5/9:7:3 — 45');
  // Not the `formatDuration` of `TimeMgr`, which gives 1天 and 1分钟 for the first two.
  expect([DAY, 90, 30].map(DurationFormat.formatDuration)).toEqual(['1天0时', '1分', '小于1分钟']);
  expect(TimeMgr.Ins.formatDate(time / 1000)).toBe('2026年03月05日');
  expect(TimeMgr.Ins.formatDate(0)).toBe('');
});

function countdown() {
  const node = new Node('time');
  const label = node.addComponent(Label);
  const component = node.addComponent(CountdownLabel);
  component.lb_time = label;
  component.timeNode = new Node('box');
  engine.root.addChild(node);
  const shown: string[] = [];
  // Notes the text before each second passes, so the first one is what the label shows at the
  // start.
  const wait = (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      shown.push(label.string);
      clock.advance(1);
    }
  };
  return { node, component, shown, wait };
}

test('a countdown tells its end one second after 0, and may then begin again with its full time', () => {
  const { component, shown, wait } = countdown();
  let rounds = 0;
  const again = () => {
    if (++rounds < 2) component.runCountdown(1, again, undefined, 2);
  };
  component.runCountdown(2, again);
  wait(3);
  // The third second leads from 00:00:00 to the callback, which restarts at once; the next text is
  // therefore a full 1秒.
  expect([shown, rounds]).toEqual([['00:00:02', '00:00:01', '00:00:00'], 1]);
  wait(2);
  expect([shown.slice(3), rounds]).toEqual([['1秒', ''], 2]);
  expect(clock.timerCount).toBe(0);
});

test('a negative time hides the countdown; a hidden or destroyed one ends without a word', () => {
  const { node, component } = countdown();
  component.runCountdown(-1);
  expect([component.timeNode!.active, clock.timerCount]).toEqual([false, 0]);
  const done = vi.fn();
  component.runCountdown(1, done);
  node.active = false;
  expect(clock.timerCount).toBe(0);
  // This node never joins the tree; destroying it must stop the timer all the same.
  const never = new Node('never shown').addComponent(CountdownLabel);
  never.runCountdown(1, done);
  never.node.destroy();
  // Three seconds are enough: a countdown from 1 would call `done` after 2.
  clock.advance(3);
  expect(clock.timerCount).toBe(0);
  expect(done).not.toHaveBeenCalled();
});
