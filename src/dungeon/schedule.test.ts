import { expect, test } from 'vitest';
import type { DailyWindowSpec } from '../core/time/dailyWindow';
import { nextPeriod, periodLeft, periodToday } from './schedule';

const HOUR = 3600;
/** In the week from Monday, 4 January 2027, as the server's calendar has it. */
const at = (weekday: number, hour: number) => new Date(2027, 0, 3 + weekday, hour).getTime() / 1000;

const on = (...days: number[]): DailyWindowSpec => [[0], [23, 59, 59], days];
const halves = [on(1, 2, 3), on(4, 5, 6, 7)];
const always: DailyWindowSpec = [[0], [23, 59, 59]];

test.each<[what: string, now: number, periods: DailyWindowSpec[], place: number, left?: number, next?: number]>([
  ['the second half, on its last but one day', at(6, 18), halves, 1, 30, 30],
  ['the first half, on its first day', at(1, 0), halves, 0, 72, 72],
  ['Sunday is the last day of the week', at(7, 23), halves, 1, 1, 1],
  ['one that comes once a week, on the day it begins', at(4, 12), [on(4, 5)], 0, 36, 7 * 24 - 12],
  ['without days it runs all week', at(3, 12), [always], 0, 4 * 24 + 12, 4 * 24 + 12],
  ['a day of rest', at(6, 12), [on(1, 2)], -1],
])('%s', (_, now, periods, place, left, next) => {
  const hours = [periodLeft(now, periods), nextPeriod(now, periods)].map(time => time && time / HOUR);
  expect([periodToday(now, periods), ...hours]).toEqual([place, left, next]);
});
