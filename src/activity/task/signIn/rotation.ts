import { DAY } from '../../../core/time/calendar';

/** Things take turns, one a cycle, and are shown on its first days. */
export type Rotation = readonly [
  /** When the first cycle began, in server seconds. */
  start: number,
  /** Days of a cycle. */
  period: number,
  /** On how many of them the activity is open. */
  shown: number,
  /** In days: younger players don't see it. */
  minAge: number,
  things: readonly (readonly [picture: string])[],
];

interface Featured {
  isOpen: boolean;
  picture: string;
  /** In server seconds; 0 between two things. */
  until: number;
}

/** For so many days a player is new. On the last two they see what they would miss. */
const NEW_DAYS = 7;

/** `firstDay` is the midnight before the player's role was made. */
export function featuredAt(now: number, firstDay: number, rotation: Rotation): Featured {
  const [start, period, shown, minAge, things] = rotation;
  const age = Math.floor((now - firstDay) / DAY);
  const day = Math.floor((now - start) / DAY);
  const isOldEnough = age >= minAge;
  if (age < NEW_DAYS) {
    const past = Math.floor((day + NEW_DAYS - age + period - shown) / period) % things.length; // turns, by then
    return {
      isOpen: isOldEnough && age >= NEW_DAYS - 2,
      picture: things.at(past - 1)![0],
      until: firstDay + NEW_DAYS * DAY,
    };
  }
  const cycle = Math.floor(day / period);
  const isShown = day % period < shown;
  return {
    isOpen: isOldEnough && isShown,
    picture: things[cycle % things.length]![0],
    until: isShown ? start + (cycle * period + shown) * DAY : 0,
  };
}
