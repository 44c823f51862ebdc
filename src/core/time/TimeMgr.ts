import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import { atTimeOfDay, DAY, isOddWeek, type TimeOfDay } from './calendar';
import { type CycleWindowSpec, cycleWindow } from './cycleWindow';
import { DurationFormat } from './DurationFormat';
import { type DailyWindow, type DailyWindowSpec, dailyWindow, weekDayChar, weekDayName } from './dailyWindow';
import { FrameTimers } from './FrameTimers';
import { type ModuleWindow, type TodayWindow, tickWindow, todayWindows } from './moduleWindows';
import { ServerClock } from './ServerClock';
import { type DaySegments, type SegmentState, segmentState } from './segmentState';
import { formatAgo, formatCountdown, formatDuration, formatHMS, formatOffline } from './timeTexts';
import { WeekSchedule } from './WeekSchedule';
import { type OpenPeriod, type WeeklyWindowSpec, weeklyWindow } from './weeklyWindow';

/** As data tables give it, or already parsed. */
type Spec<T> = string | T;

const read = <T>(spec: Spec<T>): T => (typeof spec === 'string' ? JSON.parse(spec) : spec);

/**
 * The server's time and calendar, and the texts that show time. Seconds everywhere.
 * `serverTime()` is for durations; `serverTime(false)`, the zoned time, is for dates and times of day, and so is
 * whatever the windows answer.
 */
@RegisterClass('TimeMgr')
export class TimeMgr extends FrameTimers {
  static get Ins() {
    return single(TimeMgr);
  }

  readonly weekDayChar = weekDayChar;
  readonly weekDayName = weekDayName;

  readonly formatHMS = formatHMS;
  readonly formatDuration = formatDuration;
  readonly formatCountdown = formatCountdown;
  readonly formatOffline = formatOffline;
  readonly formatAgo = formatAgo;

  /** By feature: windows whose beginning and end are announced. */
  readonly moduleWindows = new Map<string | number, ModuleWindow>();
  private todayWindows: TodayWindow[] = [];
  /** Zoned. */
  private windowSecond = 0;

  serverTime(absolute = true): number {
    const now = ServerClock.Ins.now();
    return absolute ? now : ServerClock.Ins.toZone(now);
  }

  /** The midnight before the server opened, zoned. Not a number until the login. */
  openDayStart(): number {
    return atTimeOfDay(this.serverOpened ?? Number.NaN, [0]);
  }

  openDayStartPlus(days: number): number {
    return this.openDayStart() + days * DAY;
  }

  /** 1 on the day on which the server opened. */
  openDays(): number {
    return Math.floor((this.serverTime(false) - this.openDayStart()) / DAY) + 1;
  }

  /** Which period of so many seconds runs: 0 up to `start`, then 1, 2 … */
  periodsSince(start: number, period: number): number {
    return Math.max(0, Math.ceil((this.serverTime() - start) / period));
  }

  /** Until that time today; below 0 when it has passed. */
  secondsUntil(time: TimeOfDay): number {
    return this.secondsUntilFrom(this.serverTime(false), time);
  }

  secondsUntilFrom(from: number, time: TimeOfDay): number {
    return atTimeOfDay(from, time) - from;
  }

  nextMidnight(time: number): number {
    return atTimeOfDay(time, [24]);
  }

  isOddWeek(time = this.serverTime(false)): boolean {
    return isOddWeek(time);
  }

  dailyWindow(spec: Spec<DailyWindowSpec>): DailyWindow {
    return dailyWindow(this.serverTime(false), read(spec));
  }

  /** 每周一到周三10:00:00-22:00:00 */
  windowText({ openDesc, openTime, closeTime }: DailyWindow): string {
    const [from, to] = [openTime, closeTime].map(([h, m = 0, s = 0]) => formatHMS(h * 3600 + m * 60 + s));
    return `${openDesc}${from}-${to}`;
  }

  weeklyWindow(spec: Spec<WeeklyWindowSpec>): OpenPeriod {
    return weeklyWindow(this.serverTime(false), read(spec));
  }

  cycleWindow(spec: Spec<CycleWindowSpec>): OpenPeriod {
    return cycleWindow(this.serverTime(false), this.openDays(), read(spec));
  }

  segmentState(spec: Spec<DaySegments>): SegmentState {
    return segmentState(this.serverTime(false), read(spec));
  }

  createSchedule(): WeekSchedule {
    return new WeekSchedule(() => this.serverTime(false));
  }

  /** At the login. */
  buildWindows(): void {
    this.syncWindowSecond();
    this.todayWindows = todayWindows(this.moduleWindows, this.serverTime(false), this.serverOpened);
  }

  /** Once a second. */
  tickWindows(): void {
    this.windowSecond++;
    tickWindow(this.todayWindows, this.windowSecond);
    if (this.windowSecond % 10 === 0) this.syncWindowSecond();
  }

  formatDate(time = 0): string {
    return this.formatZoned(time, 'yyyy年MM月dd日');
  }

  formatDateTime(time = 0): string {
    return this.formatZoned(time, 'yyyy-MM-dd hh:mm:ss');
  }

  /** Date and time of day at the server, in a pattern of `DurationFormat.formatTime`. */
  formatZoned(time: number, pattern: string): string {
    return time > 0 ? DurationFormat.formatTime(ServerClock.Ins.toZone(time) * 1000, pattern) : '';
  }

  private get serverOpened(): number | undefined {
    const { serverOpenDt } = ServerClock.Ins;
    return serverOpenDt ? ServerClock.Ins.toZone(serverOpenDt) : undefined;
  }

  private syncWindowSecond(): void {
    this.windowSecond = this.serverTime(false) - 1;
  }
}
