import { atTimeOfDay, DAY, isOddWeek, type TimeOfDay, weekdayOf } from './calendar';

/** Opens on a weekday, Monday 1 to Sunday 7, and closes some days later; with `parity` only in odd (1) or even (0) weeks. */
export type WeeklyWindowSpec = readonly [
  weekday: number,
  days: number,
  times: readonly [open: TimeOfDay, close: TimeOfDay],
  parity?: number,
];

/** Zoned seconds. */
export interface OpenPeriod {
  isOpen: boolean;
  openAt: number;
  closeAt: number;
}

/** The current period or the next one. */
export function weeklyWindow(now: number, [weekday, days, times, parity]: WeeklyWindowSpec): OpenPeriod {
  const period =
    parity === undefined ? everyWeek(now, weekday, days, times) : everySecondWeek(now, weekday, days, times, !!parity);
  return { isOpen: period.openAt <= now && now < period.closeAt, ...period };
}

type Times = WeeklyWindowSpec[2];

function everySecondWeek(now: number, weekday: number, days: number, [open, close]: Times, odd: boolean) {
  const toFirstDay = weekday - weekdayOf(now) - (isOddWeek(now) === odd ? 0 : 7);
  const closeAt = atTimeOfDay(now, close, toFirstDay + days - 1);
  const shift = now >= closeAt ? 14 * DAY : 0;
  return { openAt: atTimeOfDay(now, open, toFirstDay) + shift, closeAt: closeAt + shift };
}

/** While it is open, `openAt` is 0, and that from the first day's midnight on; before it, `closeAt` is not in the future. */
function everyWeek(now: number, weekday: number, days: number, [open, close]: Times) {
  const passed = (weekdayOf(now) - weekday + 7) % 7;
  const closeAt = passed < days ? atTimeOfDay(now, close, days - 1 - passed) : 0;
  if (closeAt > now) return { openAt: 0, closeAt };
  return { openAt: atTimeOfDay(now, open, 7 - passed), closeAt };
}
