import { atTimeOfDay, type TimeOfDay, weekdayOf } from './calendar';

/** When something opens and closes, and on which weekdays, Monday 1 to Sunday 7; without them every day. */
export type DailyWindowSpec = readonly [open: TimeOfDay, close: TimeOfDay, weekdays?: readonly number[]];

export interface DailyWindow {
  isOpen: boolean;
  /** It is open today, now or later. */
  todayOpen: boolean;
  openTime: TimeOfDay;
  closeTime: TimeOfDay;
  /** Zoned seconds, of today's window until that has closed. */
  nextOpen: number;
  nextClose: number;
  openDay: readonly number[];
  /** The weekdays, for the player. */
  openDesc: string;
}

/** By weekday; Sunday is both 0 and 7. */
export const weekDayChar = ['日', '一', '二', '三', '四', '五', '六', '日'] as const;
export const weekDayName = weekDayChar.map(char => `周${char}`);

const everyDay = [1, 2, 3, 4, 5, 6, 7];

export function dailyWindow(now: number, [openTime, closeTime, weekdays = everyDay]: DailyWindowSpec): DailyWindow {
  const openDay = [...weekdays].sort((a, b) => a - b);
  const today = weekdayOf(now);
  const isListed = openDay.includes(today);
  const closesToday = atTimeOfDay(now, closeTime);
  const todayOpen = isListed && now <= closesToday;
  const nextDay = openDay.find(day => day > today) ?? openDay[0]! + 7;
  const daysAhead = todayOpen ? 0 : nextDay - today;
  return {
    isOpen: todayOpen && now >= atTimeOfDay(now, openTime),
    todayOpen,
    openTime,
    closeTime,
    nextOpen: atTimeOfDay(now, openTime, daysAhead),
    nextClose: atTimeOfDay(now, closeTime, daysAhead),
    openDay,
    openDesc: weekdaysText(openDay),
  };
}

/** 每周一到周三、周五 */
function weekdaysText(days: readonly number[]): string {
  if (days.length === 7) return '每天';
  const runs: number[][] = [];
  for (const day of days) {
    const run = runs.at(-1);
    if (run?.at(-1) === day - 1) run.push(day);
    else runs.push([day]);
  }
  const names = runs.map(run => [run[0]!, ...run.slice(1).slice(-1)].map(day => weekDayName[day]).join('到'));
  return `每${names.join('、')}`;
}
