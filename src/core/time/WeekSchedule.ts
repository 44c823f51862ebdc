import { atTimeOfDay, isOddWeek, type TimeOfDay, weekdayOf } from './calendar';

type HourAndMinute = readonly [hour: number, minute: number];

interface ScheduleEntry {
  status: number;
  /** Monday 1 to Sunday 7. */
  days: readonly number[];
  timeRange: readonly [open: HourAndMinute, close: HourAndMinute];
  /** Only in such weeks; absent: in each. */
  isOddWeek?: boolean;
}

/** Which statuses something has at which times of the week. */
export class WeekSchedule {
  private readonly entries = new Map<number, ScheduleEntry[]>();

  /** `now` gives zoned server time. */
  constructor(private readonly now: () => number) {}

  addEntry(
    status: number,
    days: number | readonly number[],
    timeRange: ScheduleEntry['timeRange'],
    isOddWeek?: boolean,
  ): void {
    const entry = { status, days: typeof days === 'number' ? [days] : days, timeRange, isOddWeek };
    const entries = this.entries.get(status);
    if (entries) entries.push(entry);
    else this.entries.set(status, [entry]);
  }

  clear(): void {
    this.entries.clear();
  }

  /** Ascending. */
  activeStatuses(time = this.now()): number[] {
    const statuses = [...this.entries.keys()].filter(status => this.entries.get(status)!.some(isActiveAt(time)));
    return statuses.sort((a, b) => a - b);
  }

  /** From when until when the status lasts, windows that touch counted as one. Both are 0 when it does not hold now. */
  currentWindow(status = this.activeStatuses()[0]): { beginDt: number; endDt: number } {
    const now = this.now();
    const entries = (status !== undefined && this.entries.get(status)) || [];
    const windows = entries.flatMap(entry => windowsAround(now, entry)).sort(([a], [b]) => a - b);
    const merged: [begin: number, end: number][] = [];
    for (const [begin, end] of windows) {
      const last = merged.at(-1);
      if (last && begin <= last[1]) last[1] = Math.max(last[1], end);
      else merged.push([begin, end]);
    }
    const [beginDt, endDt] = merged.find(([begin, end]) => begin <= now && now < end) ?? [0, 0];
    return { beginDt, endDt };
  }
}

const isActiveAt = (time: number) => (entry: ScheduleEntry) => {
  const [open, close] = entry.timeRange.map(ofDay => atTimeOfDay(time, ofDay)) as [number, number];
  const isItsWeek = entry.isOddWeek === undefined || entry.isOddWeek === isOddWeek(time);
  return isItsWeek && entry.days.includes(weekdayOf(time)) && open <= time && time < close;
};

/** An entry for every second week also has its windows before and after this week's. */
function windowsAround(now: number, entry: ScheduleEntry): [begin: number, end: number][] {
  let weeks = [0];
  if (entry.isOddWeek !== undefined) weeks = entry.isOddWeek === isOddWeek(now) ? [-2, 0, 2] : [-1, 1];
  const [open, close] = entry.timeRange;
  return entry.days.flatMap(day =>
    weeks.map((week): [number, number] => {
      const daysLater = week * 7 + day - weekdayOf(now);
      const at = (time: TimeOfDay) => atTimeOfDay(now, time, daysLater);
      return [at(open), at(close)];
    }),
  );
}
