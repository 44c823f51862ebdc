/*
 * Exchanges things for others, with offers and limits that change from period to period. `current`
 * finds the period from the clock; it selects both the offers and the counts of what was taken, so
 * the two always belong together.
 */
import type { Exchange, ExchangeData } from '../../../src/activity/purchase/goods/exchange';
import {
  offersIn,
  PERIOD_EXCHANGE,
  type PeriodExchangeConfig,
  periodAt,
} from '../../../src/activity/task/exchange/periodExchange';
import { samplePeriods } from '../../../src/activity/task/exchange/samplePeriods';
import { now } from '../../clock';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { offer, period } from './activity';
import { Taken } from './Taken';

/**
 * Adds nothing to Taken, but gives `during` a class apart from the one other activities use.
 */
class TakenInPeriod extends Taken {}

const current = () => periodAt(samplePeriods, period().startDt, now());
/**
 * A new period gives another sum, and so other counts than those of the last one.
 */
const taken = (player: Player) => player.during(period().startDt + current(), TakenInPeriod);

offer<PeriodExchangeConfig, ExchangeData, Exchange>(PERIOD_EXCHANGE, {
  config: samplePeriods,
  dataOf: player => ({
    received: [...taken(player).in(PERIOD_EXCHANGE)].map(([code, times]) => ({ code, times })),
  }),
  act(player, { id, num }) {
    const found = offersIn(samplePeriods, current()).find(([code]) => code === id);
    if (!found) return undefined;
    const [, rewards, costs, limit] = found;
    // The whole number must fit: with 3 taken and a limit of 5, 2 more are fine and 3 are refused,
    // not cut down. Nothing is charged when the limit fails.
    const cost = taken(player).times(PERIOD_EXCHANGE, id) + num <= limit && charge(player, costs, num);
    if (!cost) return undefined;
    // Counts by `num`, just as the costs and rewards are multiplied by it.
    taken(player).add(PERIOD_EXCHANGE, id, num);
    return { cost, reward: give(player, rewards, num) };
  },
});
