import { atTimeOfDay, type TimeOfDay } from './calendar';
import type { OpenPeriod } from './weeklyWindow';

/**
 * Periods of `length` days without a pause between them, counted from the day on which the server opened. Only before
 * day `length` does `start` count: the first period begins on that day.
 */
export type CycleWindowSpec = readonly [
  start: number,
  length: number,
  times: readonly [open: TimeOfDay, close: TimeOfDay],
];

/** The current period or the next one. `openDays` is the server's day. */
export function cycleWindow(now: number, openDays: number, [start, length, times]: CycleWindowSpec): OpenPeriod {
  const [open, close] = times;
  let toFirstDay = openDays < length ? start - openDays : -((openDays - 1) % length);
  if (now > atTimeOfDay(now, close, toFirstDay + length - 1)) toFirstDay += length;
  const openAt = atTimeOfDay(now, open, toFirstDay);
  const closeAt = atTimeOfDay(now, close, toFirstDay + length - 1);
  return { isOpen: openAt <= now && now < closeAt, openAt, closeAt };
}
