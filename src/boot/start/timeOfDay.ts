import { drivers } from '../../engine/drivers';

/** Times below it are seconds. */
const LAST_SECOND = 2147483647;

const pad = (value: number, width = 2) => String(value).padStart(width, '0');

/** "08:30:05.120", by the device's clock. Seconds or milliseconds; now by default. */
export function briefTime(time?: number): string {
  const at = new Date(!time ? drivers.clock.now() : time < LAST_SECOND ? time * 1000 : time);
  const clock = [at.getHours(), at.getMinutes(), at.getSeconds()].map(part => pad(part)).join(':');
  return `${clock}.${pad(at.getMilliseconds(), 3)}`;
}
