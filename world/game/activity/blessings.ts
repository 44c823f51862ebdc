import {
  type BlessingConfig,
  type BlessingData,
  BlessingOp,
  type BlessingRequest,
  isBlessingClaimed,
  sampleBlessing,
} from '../../../src/activity/festival/gift/blessing';
import { isJarClaimed, type JarConfig, type JarData, sampleJar } from '../../../src/activity/festival/gift/jar';
import { type Milestone, milestoneState } from '../../../src/activity/festival/gift/milestones';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { now } from '../../clock';
import { everybody, type Player } from '../server/Player';
import { charge, give, summed } from '../things';
import { offer, period } from './activity';
import { thisRound } from './Taken';

/** Rows below 0 are counts, the others claimed milestones. */
const COUNT = -1;

const maskOf = (player: Player, id: number, bitOf: (milestone: number) => number) =>
  [...thisRound(player).in(id).keys()].filter(row => row > 0).reduce((mask, row) => mask + 2 ** bitOf(row), 0);

function claim(
  player: Player,
  id: number,
  count: number,
  row: Milestone | undefined,
  isClaimed: (id: number) => boolean,
) {
  if (!row || milestoneState(row, count, isClaimed) !== GoodsState.CANGET) return undefined;
  thisRound(player).add(id, row[0]);
  return { reward: give(player, row[2]) };
}

// ---------------------------------------------------------------- lamps

// biome-ignore format: a row
const blessings: readonly Thing[] = [[1, 2, 3000], [3, 30000002, 2], [1, 1, 15], [3, 30000007, 6], [3, 30000008, 10]];

const blessingOf = (player: Player): BlessingData => ({
  score: thisRound(player).times(EATYE.Act375, COUNT),
  claimMask: maskOf(player, EATYE.Act375, id => id),
});

offer<BlessingConfig, BlessingData, BlessingRequest>(EATYE.Act375, {
  config: sampleBlessing,
  dataOf: blessingOf,
  act(player, request) {
    const data = blessingOf(player);
    const score = data.score ?? 0;
    if (request.id === BlessingOp.ClaimStage) {
      const row = sampleBlessing[1].find(([id]) => id === request.stageId);
      return claim(player, EATYE.Act375, score, row, id => isBlessingClaimed(id, data));
    }
    const cost = charge(player, sampleBlessing[0], request.num);
    if (!cost) return undefined;
    thisRound(player).add(EATYE.Act375, COUNT, request.num);
    const things = Array.from({ length: request.num }, (_, i) => blessings[(score + i) % blessings.length]!);
    return { cost, reward: give(player, summed(things)) };
  },
});

// ---------------------------------------------------------------- the jar

const POINTS_OF_A_TASK = 10;
/** What the rest of the server does. */
const POINTS_PER_HOUR = 130;

function jarOf(player: Player): JarData {
  const tasks = [...everybody()].reduce((sum, one) => sum + thisRound(one).times(EATYE.Act377, COUNT), 0);
  const hours = (now() - period().startDt) / 3600;
  return {
    jarScore: Math.floor(hours * POINTS_PER_HOUR) + POINTS_OF_A_TASK * tasks,
    jarClaimMask: maskOf(player, EATYE.Act377, id => id - 1),
  };
}

/** For the activity whose tasks fill it. */
export const jar = {
  dataOf: jarOf,
  fill: (player: Player) => thisRound(player).add(EATYE.Act377, COUNT),
  claim(player: Player, code: number) {
    const data = jarOf(player);
    const row = sampleJar[0].find(([id]) => id === code);
    return claim(player, EATYE.Act377, data.jarScore ?? 0, row, id => isJarClaimed(id, data));
  },
};

offer<JarConfig, object>(EATYE.Act377, { config: sampleJar, dataOf: () => ({}) });
