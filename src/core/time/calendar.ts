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

/** The month, 1 to 12, the day in it, and how many it has. */
export function dateOf(time: number): { month: number; day: number; monthDays: number } {
  const date = new Date(time * 1000);
  const month = date.getMonth() + 1;
  return { month, day: date.getDate(), monthDays: new Date(date.getFullYear(), month, 0).getDate() };
}

/** All days of a week, Monday to Sunday, are odd or even together. */
export function isOddWeek(time: number): boolean {
  const monday = time - (weekdayOf(time) - 1) * DAY;
  return Math.floor(monday / WEEK) % 2 === 1;
}
