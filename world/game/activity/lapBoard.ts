/*
 * Moves a player around a closed path of cells by dice, gives the rewards of the cells where a
 * throw ends and lets goals be claimed for full laps. The Round keeps the position, the laps, the
 * claimed goals and the place in the row of dice; walk changes the first two and the last, claim
 * adds to the goals.
 */
import { layoutOf } from '../../../src/activity/draw/lapBoard/lapBoardLayouts';
import {
  currentGoal,
  type LapClaim,
  type LapConfig,
  type LapData,
  type LapThrow,
} from '../../../src/activity/draw/lapBoard/laps';
import { sampleLaps } from '../../../src/activity/draw/lapBoard/sampleLaps';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

const [cells, cost, , , , , theme] = sampleLaps;
const { length } = layoutOf(theme).loop.path;
const things = new Map(cells.map(([pos, rewards]) => [pos, rewards]));
/** What the dice show, again and again. */
const dice = [3, 5, 4, 1, 6, 2, 5, 3, 2, 4, 6];

class Round implements LapData {
  id = 0;
  laps = 0;
  got: number[] = [];
  /**
   * Goes on counting from request to request. At 10, a request for three throws shows 6, 3 and 5,
   * as the row of eleven starts again.
   */
  throws = 0;
}

const roundOf = (player: Player) => inPeriod(player, Round);

function walk(player: Player, { count }: LapThrow) {
  // All throws are paid for at once, before the first one is made.
  const paid = charge(player, cost, count);
  if (!paid) return undefined;
  const round = roundOf(player);
  const steps = Array.from({ length: count }, () => dice[round.throws++ % dice.length]!);
  const won = steps.flatMap(step => {
    // The laps are counted from the old position, so this comes before the move. On a path of 24
    // cells, 5 steps from 22 make 27: one lap, and cell 3.
    round.laps += Math.floor((round.id + step) / length);
    round.id = (round.id + step) % length;
    return things.get(round.id) ?? [];
  });
  return { cost: paid, reward: give(player, won), info: { steps } };
}

function claim(player: Player, { id }: LapClaim) {
  const round = roundOf(player);
  const { goal, rewards, state } = currentGoal(sampleLaps, round);
  // Only the current goal can be claimed; once it is in `got`, currentGoal works from the longer
  // list.
  if (goal !== id || state !== GoodsState.CANGET) return undefined;
  round.got.push(goal);
  return { reward: give(player, rewards) };
}

offer<LapConfig, LapData, LapThrow | LapClaim>(EATYE.Act343, {
  config: sampleLaps,
  // `throws` is kept back from the answer.
  dataOf(player) {
    const { id, laps, got } = roundOf(player);
    return { id, laps, got };
  },
  act: (player, action) => ('count' in action ? walk(player, action) : claim(player, action)),
});
