import { drivers } from '../../engine/drivers';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';

/** The server's time, in whole seconds. The session sets it at the login and keeps it right. */
@RegisterClass('ServerClock')
export class ServerClock {
  static get Ins() {
    return single(ServerClock);
  }

  /** Seconds that the server is ahead of the device. */
  offset = 0;
  /** Seconds that the server's time zone is ahead of the device's. */
  zoneShift = 0;
  /** When the game server first opened; known from the login on. */
  serverOpenDt?: number;

  now(): number {
    return Math.ceil(drivers.clock.now() / 1000) + this.offset;
  }

  /** Read with the device's calendar, the result shows the date and time of day at the server. */
  toZone(time: number): number {
    return time + this.zoneShift;
  }
}
