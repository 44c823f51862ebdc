/*
 * Sells tries at a pool of prizes, mixing limited ones in at fixed points. Each try goes through
 * next, which moves the counters in Finds and chooses the prize; act charges for the whole batch
 * first and then runs the tries in order.
 */
import { type Explore, type ExploreConfig, type ExploreData, leftOf } from '../../../src/activity/draw/explore/explore';
import { sampleExplore } from '../../../src/activity/draw/explore/sampleExplore';
import { EATYE } from '../../../src/data/EATYE';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

const { t_const, limitPool, rewardPool } = sampleExplore;
const certain = Math.max(...t_const.guaranteeTimes);

class Finds {
  /**
   * Tries since the last limited prize, whereas explored goes on counting.
   */
  count = 0;
  explored = 0;
  readonly won = new Map<number, number>();
}

const findsOf = (player: Player) => inPeriod(player, Finds);
const dataOf = ({ count, won }: Finds): ExploreData => ({ count, limitGot: [...won] });

/** Something limited comes at every eighth try, while there is any. */
function next(finds: Finds) {
  finds.explored++;
  finds.count++;
  // Asked again for each try, so a prize won earlier in the same batch already counts against its
  // limit.
  const left = limitPool.filter(prize => leftOf(prize, dataOf(finds)) > 0);
  const limited = left.at(-1);
  // Tries 8, 16 and so on make the remainder 0 and bring a limited prize, as does a count that has
  // reached certain.
  if (!limited || (finds.explored % 8 && finds.count < certain)) return rewardPool[finds.explored % rewardPool.length]!;
  finds.count = 0;
  finds.won.set(limited.index, (finds.won.get(limited.index) ?? 0) + 1);
  return limited;
}

offer<ExploreConfig, ExploreData, Explore>(EATYE.Act384, {
  config: sampleExplore,
  dataOf: player => dataOf(findsOf(player)),
  act(player, { num }) {
    const cost = charge(player, t_const.cost, num);
    if (!cost) return undefined;
    const finds = findsOf(player);
    const things = Array.from({ length: num }, () => next(finds).rewards[0]!);
    return { cost, reward: give(player, things) };
  },
});
