import { atTimeOfDay, type TimeOfDay, weekdayOf } from '../../core/time/calendar';
import { type DailyWindowSpec, dailyWindow } from '../../core/time/dailyWindow';

// The weeks of the arenas. All times are zoned server time, see `calendar.ts`.

const SUNDAY = 7;
/** The last second of a minute counts as its end. */
const LAST_SECOND = 59;

export interface Countdown {
  title: string;
  /** 0 or less when there is nothing to wait for. */
  seconds: number;
}

/** On the present week's day. */
const onWeekday = (now: number, weekday: number, time: TimeOfDay) => atTimeOfDay(now, time, weekday - weekdayOf(now));

function endOf(now: number, [, close, weekdays = [SUNDAY]]: DailyWindowSpec): number {
  const [hour, minute = 0, second = 0] = close;
  const end: TimeOfDay = second === LAST_SECOND ? [hour, minute + 1] : [hour, minute, second];
  return onWeekday(now, Math.max(...weekdays), end);
}

/** Seconds until the season of the week is over: on its last day, when the arena closes. */
export const seasonLeft = (now: number, window: DailyWindowSpec): number => endOf(now, window) - now;

/** Until the season that runs is over, else until the first one of the week begins. */
export function seasonCountdown(now: number, windows: readonly DailyWindowSpec[]): Countdown {
  if (windows.some(window => dailyWindow(now, window).isOpen)) {
    return { title: '赛季倒计时:', seconds: Math.max(...windows.map(window => endOf(now, window))) - now };
  }
  const starts = windows.map(([open, , weekdays = [1]]) => onWeekday(now, Math.min(...weekdays), open));
  return { title: '开启倒计时:', seconds: Math.min(...starts) - now };
}

/** The next Monday at that time. */
export function nextWeekStart(now: number, time: TimeOfDay): number {
  const start = onWeekday(now, 1, time);
  return start > now ? start : onWeekday(now, 1 + SUNDAY, time);
}
