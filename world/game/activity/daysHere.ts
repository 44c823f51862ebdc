import { Visits } from '../days';
import type { Player } from '../server/Player';
import { inPeriod } from './activity';

/** Those on which the player had been here when the present activities began. Who is new brings theirs along. */
class DaysBefore {
  readonly num: number;

  constructor(player: Player) {
    const { days } = player.get(Visits);
    this.num = days > new Visits().days ? days - 1 : 0;
  }
}

/** On how many days the player has been here since the activities began. */
export const daysHere = (player: Player): number => player.get(Visits).days - inPeriod(player, DaysBefore).num;
