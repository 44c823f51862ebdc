import { atTimeOfDay, weekdayOf } from '../core/time/calendar';
import type { DailyWindowSpec } from '../core/time/dailyWindow';

// Dungeons open on some days of the week, from midnight to midnight. All times are zoned server time, see `calendar.ts`.

const EVERY_DAY = [1, 2, 3, 4, 5, 6, 7];
const WEEK = 7;

const daysOf = ([, , days = EVERY_DAY]: DailyWindowSpec): readonly number[] => days;

/** The first one that lists today; its place in the schedule, or -1 on a day of rest. */
export function periodToday(now: number, periods: readonly DailyWindowSpec[]): number {
  return periods.findIndex(period => daysOf(period).includes(weekdayOf(now)));
}

/** Seconds until the last day of today's period is over; nothing on a day of rest. */
export function periodLeft(now: number, periods: readonly DailyWindowSpec[]): number | undefined {
  const period = periods[periodToday(now, periods)];
  if (!period) return undefined;
  return atTimeOfDay(now, [24], Math.max(...daysOf(period)) - weekdayOf(now)) - now;
}

/** Seconds until the period after today's begins. One that begins on today's weekday comes again in a week. */
export function nextPeriod(now: number, periods: readonly DailyWindowSpec[]): number | undefined {
  const today = periodToday(now, periods);
  if (today < 0) return undefined;
  const start = Math.min(...daysOf(periods[(today + 1) % periods.length]!));
  const daysAhead = ((start - weekdayOf(now) + WEEK - 1) % WEEK) + 1;
  return atTimeOfDay(now, [0], daysAhead) - now;
}
