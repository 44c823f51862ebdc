import { expect, test } from 'vitest';
import type { DailyWindowSpec } from '../../core/time/dailyWindow';
import { formatCountdown } from '../../core/time/timeTexts';
import { nextWeekStart, seasonCountdown, seasonLeft } from './season';

/** In the week from Monday, 4 January 2027, as the server's calendar has it. */
const at = (weekday: number, hour: number, minute = 0, second = 0) =>
  new Date(2027, 0, 3 + weekday, hour, minute, second).getTime() / 1000;

const midnight = [23, 59, 59] as const;
const weekend: DailyWindowSpec = [
  [20, 0, 0],
  [21, 59, 59],
  [7, 6],
];

test.each<[now: number, window: DailyWindowSpec, left: string]>([
  [at(3, 22, 30), [[0], midnight, [1, 3, 7]], '4天1时'],
  [at(3, 22, 30), [[0], midnight, [7, 3, 1]], '4天1时'],
  [at(3, 22, 30), [[0], midnight], '4天1时'],
  [at(7, 23, 59, 30), [[0], midnight], '30秒'],
  [at(6, 21), [[9], [22], [1, 5]], ''],
])('a season lasts until the arena closes on its last day (%#)', (now, window, left) => {
  expect(formatCountdown(seasonLeft(now, window))).toBe(left);
});

test.each<[what: string, now: number, windows: DailyWindowSpec[], title: string, left: string]>([
  ['open', at(6, 21), [weekend], '赛季倒计时:', '1天1时'],
  ['open, the other window lasts longer', at(6, 21), [[[20], [22], [6]], weekend], '赛季倒计时:', '1天1时'],
  ['not begun', at(5, 19), [weekend], '开启倒计时:', '1天1时'],
  ['between two days', at(6, 22, 30), [weekend], '开启倒计时:', ''],
])('between servers: %s', (_, now, windows, title, left) => {
  const countdown = seasonCountdown(now, windows);
  expect([countdown.title, formatCountdown(countdown.seconds)]).toEqual([title, left]);
});

test.each([
  [at(3, 12), at(8, 1)],
  [at(1, 0, 59), at(1, 1)],
  [at(1, 1), at(8, 1)],
  [at(7, 23), at(8, 1)],
])('a week begins on Monday at one (%#)', (now, start) => {
  expect(nextWeekStart(now, [1])).toBe(start);
});
