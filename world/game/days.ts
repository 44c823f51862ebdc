import { DAY, midnight, today } from '../clock';
import { world } from './server/world';

class Opening {
  readonly dt = midnight() - 33 * DAY;
}

/** The server opened a month before its first player came: nothing waits for its age any more. */
export const openingDt = (): number => world.get(Opening).dt;

/** On how many days the player has been here: `player.get(Visits).days`. */
export class Visits {
  days = 2;
  /** The day on which they were last here. */
  last = today();

  /** True when a day has begun since. */
  note(): boolean {
    const isNew = this.last !== today();
    this.last = today();
    if (isNew) this.days++;
    return isNew;
  }
}
