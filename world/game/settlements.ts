import type { RankType } from '../../src/data/RankType';
import { asOf, DAY, midnight, now, today, weekday } from '../clock';
import { period } from './activity';
import { deliverPrize } from './mail';
import { placeOf, prizeOf } from './rankings';
import type { Player } from './server/Player';

/** When the present one ends, in server seconds. */
const ends = {
  day: () => midnight() + DAY,
  week: () => midnight() + (8 - weekday()) * DAY,
  /** Of all activities. */
  round: () => period().endDt,
};

interface Settlement {
  /** How the player's place is called in the mail. */
  name: string;
  each: keyof typeof ends;
  /** Whose rows of the table count, where that is another ranking. */
  prizes?: RankType;
  subType?: number;
  /** Who gets nothing, whatever their place. */
  isIn?(player: Player): boolean;
}

const settled: [RankType, Settlement][] = [];

/** What the places of a ranking get comes by mail when a day, a week or the activities have ended. */
export function settles(rankType: RankType, settlement: Settlement): void {
  settled.push([rankType, settlement]);
}

/** All that has ended since the player was last here. */
export function settle(player: Player, lastDay: number): void {
  const lastDt = midnight() - (today() - lastDay) * DAY;
  for (const [rankType, { name, each, prizes, subType, isIn }] of settled) {
    const endDt = asOf(lastDt, ends[each]);
    if (endDt > now()) continue;
    const place = asOf(endDt - 1, () => (isIn?.(player) === false ? 0 : placeOf(rankType, player, subType)));
    const things = place ? prizeOf(prizes ?? rankType, place) : [];
    if (things.length) deliverPrize(player, `${name}奖励`, `${name}已结算，你获得第${place}名，特此奉上奖励。`, things);
  }
}
