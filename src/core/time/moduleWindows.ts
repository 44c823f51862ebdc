import { atTimeOfDay, DAY, type TimeOfDay, weekdayOf } from './calendar';

/** A daily window whose beginning and end somebody wants to be told. */
export interface ModuleWindow {
  /** Weekdays from Monday 1 to Sunday 7 or 0; without them every day. */
  getOpenTime(): readonly [open?: TimeOfDay, close?: TimeOfDay, weekdays?: readonly number[]] | undefined;
  /** The least number of whole days since the server opened. */
  needOpenDays?(): number;
  OpenFunction?: () => void;
  CloseFunction?: () => void;
}

export interface TodayWindow {
  module: string | number;
  /** Zoned seconds. */
  beginTime: number;
  closeTime: number;
  OpenFunction?: () => void;
  CloseFunction?: () => void;
  hasOpen: boolean;
}

/** Those that close later today, the earliest first. `opened` is when the server opened, in zoned seconds. */
export function todayWindows(
  windows: ReadonlyMap<string | number, ModuleWindow>,
  now: number,
  opened: number | undefined,
): TodayWindow[] {
  const today: TodayWindow[] = [];
  for (const [module, window] of windows) {
    const [open, close, weekdays] = window.getOpenTime() ?? [];
    if (!open || !close) continue;
    if (window.needOpenDays && !(opened && Math.floor((now - opened) / DAY) >= window.needOpenDays())) continue;
    if (weekdays && !weekdays.some(day => (day || 7) === weekdayOf(now))) continue;
    const closeTime = atTimeOfDay(now, close);
    if (closeTime <= now) continue;
    today.push({
      module,
      beginTime: atTimeOfDay(now, open),
      closeTime,
      OpenFunction: window.OpenFunction,
      CloseFunction: window.CloseFunction,
      hasOpen: false,
    });
  }
  return today.sort((a, b) => a.beginTime - b.beginTime);
}

/** Opens or closes the first window when its time has come; the others wait for it. */
export function tickWindow(windows: TodayWindow[], now: number): void {
  const window = windows[0];
  if (!window) return;
  if (!window.hasOpen && window.beginTime <= now && now <= window.closeTime) {
    window.hasOpen = true;
    window.OpenFunction?.();
  } else if (now >= window.closeTime) {
    windows.shift();
    window.CloseFunction?.();
  }
}
