import type { Thing } from '../../src/bag/item/ItemTable';
import type { RankType } from '../../src/data/RankType';
import { asOf, DAY, midnight, now, today, weekday } from '../clock';
import { period } from './activity/activity';
import { placeOf as placeIn, prizeOf } from './rankings';
import type { Player } from './server/Player';
import { deliverPrize } from './social/mail';

/** When the present one ends, in server seconds. */
const ends = {
  day: () => midnight() + DAY,
  week: () => midnight() + (8 - weekday()) * DAY,
  /** Of all activities. */
  round: () => period().endDt,
};

type Span = keyof typeof ends;

interface Prize {
  title: string;
  text: string;
  things: readonly Thing[];
}

type PrizeOf = (player: Player) => Prize | undefined;

const prizes: [Span, PrizeOf][] = [];

/** What players have earned comes by mail when a day, a week or the activities are over, as it was in the last second. */
export function pays(each: Span, prizeOf: PrizeOf): void {
  prizes.push([each, prizeOf]);
}

interface Ranking {
  name: string;
  each: Span;
  /** From 1; 0 for who gets nothing. By default that in the ranking. */
  placeOf?(player: Player): number;
  /** By default that in the table. */
  prizeAt?(place: number): readonly Thing[];
}

/** The same for the places of a ranking. */
export function settles(rankType: RankType, ranking: Ranking): void {
  const { name, each, placeOf = one => placeIn(rankType, one), prizeAt = at => prizeOf(rankType, at) } = ranking;
  pays(each, player => {
    const place = placeOf(player);
    const text = `${name}已结算，你获得第${place}名，特此奉上奖励。`;
    return place ? { title: `${name}奖励`, text, things: prizeAt(place) } : undefined;
  });
}

/** All that has ended since the player was last here. */
export function settle(player: Player, lastDay: number): void {
  const lastDt = midnight() - (today() - lastDay) * DAY;
  for (const [each, prizeOf] of prizes) {
    const endDt = asOf(lastDt, ends[each]);
    const prize = endDt > now() ? undefined : asOf(endDt - 1, () => prizeOf(player));
    if (prize?.things.length) deliverPrize(player, prize.title, prize.text, prize.things);
  }
}
