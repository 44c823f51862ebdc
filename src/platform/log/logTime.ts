const pad = (value: number, width = 2) => String(value).padStart(width, '0');

/** What the log server takes for "never". */
export const NO_TIME = '2000-01-01 00:00:00';

/** By the device's calendar, to the millisecond. */
export function localTime(milliseconds: number): string {
  const time = new Date(milliseconds);
  const date = `${time.getFullYear()}-${pad(time.getMonth() + 1)}-${pad(time.getDate())}`;
  return `${date} ${clockTime(time)}`;
}

/** 08:30:05.120 */
export function clockTime(time: Date): string {
  const clock = [time.getHours(), time.getMinutes(), time.getSeconds()].map(part => pad(part)).join(':');
  return `${clock}.${pad(time.getMilliseconds(), 3)}`;
}

/** 1:02:03.004 */
export function timeLength(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000);
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60];
  return `${hours}:${pad(minutes)}:${pad(seconds % 60)}.${pad(milliseconds % 1000, 3)}`;
}
