/**
 * Dates of zoned server time: seconds which the device's calendar reads as the date and time of day at the server.
 * Never mix them with plain server time.
 */

/** Hour 24 is the next midnight. */
export type TimeOfDay = readonly [hour: number, minute?: number, second?: number];

export const DAY = 86400;
const WEEK = 7 * DAY;

/** A time of day on the date of `time`, or some days later. */
export function atTimeOfDay(time: number, [hour, minute = 0, second = 0]: TimeOfDay, daysLater = 0): number {
  const date = new Date(time * 1000);
  date.setDate(date.getDate() + daysLater);
  return date.setHours(hour, minute, second, 0) / 1000;
}

/** Monday 1 to Sunday 7. */
export function weekdayOf(time: number): number {
  return new Date(time * 1000).getDay() || 7;
}

/** All days of a week, Monday to Sunday, are odd or even together. */
export function isOddWeek(time: number): boolean {
  const monday = time - (weekdayOf(time) - 1) * DAY;
  return Math.floor(monday / WEEK) % 2 === 1;
}
