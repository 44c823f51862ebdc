import { drivers } from '../../engine/drivers';
import { twoDigits } from './timeTexts';

/** Dates on the device's calendar, and a duration that always shows two units. */
export class DurationFormat {
  static nowText(): string {
    return DurationFormat.formatTime(drivers.clock.now(), 'yyyy/M/d/h:m:s — S');
  }

  /**
   * `yyyy-MM-dd hh:mm:ss`; also `q`, the quarter, and `S`, milliseconds. A single letter gives the plain number,
   * more of them at least two digits. Only the first field of each kind is filled in.
   */
  static formatTime(milliseconds: number, pattern: string): string {
    const date = new Date(milliseconds);
    const fields: readonly [RegExp, number][] = [
      [/M+/, date.getMonth() + 1],
      [/d+/, date.getDate()],
      [/h+/, date.getHours()],
      [/m+/, date.getMinutes()],
      [/s+/, date.getSeconds()],
      [/q+/, Math.floor(date.getMonth() / 3) + 1],
      [/S+/, date.getMilliseconds()],
    ];
    const year = String(date.getFullYear());
    return fields.reduce(
      (text, [field, value]) => text.replace(field, run => (run.length > 1 ? twoDigits(value) : String(value))),
      pattern.replace(/y+/, run => year.slice(-run.length)),
    );
  }

  static formatDuration(seconds = 0): string {
    if (seconds <= 0) return '0天0小时';
    const minutes = Math.floor(seconds / 60);
    const hours = Math.floor(minutes / 60);
    const days = Math.floor(hours / 24);
    if (days > 0) return `${days}天${hours % 24}时`;
    if (hours > 0) return `${hours}时${minutes % 60}分`;
    return minutes > 0 ? `${minutes}分` : '小于1分钟';
  }
}
