/*
 * Runs the feasts, in which a player feeds dishes for points and treats and claims goals by
 * points. For each feast, thisRound holds the points in row 0 and a row for each goal claimed.
 * Eating raises the points, and goals are claimed in the order that nextGoal gives; claiming does
 * not spend points.
 */
import { feasts } from '../../../src/activity/festival/gift/feasts';
import {
  type Fed,
  FeedAction,
  type FeedConfig,
  type FeedData,
  type FeedRequest,
  MOUTHFUL,
  nextGoal,
} from '../../../src/activity/festival/gift/feeding';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { EntityType } from '../../../src/data/EntityType';
import { NOTHING_DUE } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, summed } from '../things';
import { offer } from './activity';
import { thisRound } from './Taken';

/** What a dish may bring, one after the other. */
// biome-ignore format: a row
const treats: readonly Thing[] = [[1, 2, 2000], [3, 30000002, 2], [1, 1, 10], [3, 30000007, 5], [3, 30000008, 8]];
const POINTS = 2;

/** In `thisRound` row 0 has the points. */
const POINTS_ROW = 0;

function eat(player: Player, id: number, code: number, num: number) {
  // A number above MOUTHFUL gives false here and is refused without a charge.
  const cost = num <= MOUTHFUL && charge(player, [[EntityType.Item, code, 1]], num);
  if (!cost) return undefined;
  const taken = thisRound(player);
  // Must be read before the new points are added. With 6 points 3 dishes are eaten, so 4 more
  // bring the treats at 3, 4, 0 and 1.
  const eaten = taken.times(id, POINTS_ROW) / POINTS;
  taken.add(id, POINTS_ROW, num * POINTS);
  const bingo = summed(Array.from({ length: num }, (_, i) => treats[(eaten + i) % treats.length]!));
  return { cost, reward: give(player, bingo), info: { bingo } satisfies Fed };
}

for (const [key, config] of Object.entries(feasts)) {
  const id = Number(key);
  const dataOf = (player: Player): FeedData => {
    const rows = thisRound(player).in(id);
    // All rows but the points are claimed goals, so no goal may have the id 0.
    return { points: rows.get(POINTS_ROW) ?? 0, got: [...rows.keys()].filter(row => row !== POINTS_ROW) };
  };
  offer<FeedConfig, FeedData, FeedRequest>(id, {
    config,
    baseId: id === EATYE.Act18 ? undefined : EATYE.Act18,
    dataOf,
    act(player, { feedAction, targetId, num }) {
      if (feedAction === FeedAction.Eat) return eat(player, id, targetId, num);
      const data = dataOf(player);
      const [goal, need = 0, rewards = []] = nextGoal(config, data) ?? [];
      // Refuses a goal that is not the next one, and any claim once no goal is left. Too few
      // points get an answer of their own below.
      if (goal !== targetId) return undefined;
      if (data.points! < need) return NOTHING_DUE;
      thisRound(player).add(id, goal);
      return { reward: give(player, rewards) };
    },
  });
}
