import { drivers } from '../../engine/drivers';
import { clockTime } from '../../platform/log/logTime';

/** Times below it are seconds. */
const LAST_SECOND = 2147483647;

/** "08:30:05.120", by the device's clock. Seconds or milliseconds; now by default. */
export function briefTime(time?: number): string {
  return clockTime(new Date(!time ? drivers.clock.now() : time < LAST_SECOND ? time * 1000 : time));
}
