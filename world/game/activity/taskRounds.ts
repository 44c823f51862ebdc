import type { JarClaim } from '../../../src/activity/festival/gift/jar';
import {
  type CollectClaim,
  type CollectData,
  type CollectGoal,
  CollectKind,
  collectRows,
} from '../../../src/activity/task/rounds/collection';
import {
  type ClaimDay,
  type ClaimDayData,
  claimDayRows,
  type DayClaim,
} from '../../../src/activity/task/rounds/dayClaims';
import type { TaskClaim, TaskConfig, TaskData } from '../../../src/activity/task/rounds/roundTasks';
import { sampleClaimDays, sampleCollection, sampleTasks } from '../../../src/activity/task/rounds/sampleTasks';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { RankType } from '../../../src/data/RankType';
import { Bag } from '../bag/bag';
import { Deed, onDeed } from '../deeds';
import { Heroes, rowOf } from '../hero/heroes';
import { ranked, strengthOf } from '../rankings';
import type { Player } from '../server/Player';
import { settles } from '../settlements';
import { give } from '../things';
import { offer, tellData } from './activity';
import { countTasks, takeTask, tasksOf } from './actTasks';
import { jar } from './blessings';
import { daysHere } from './daysHere';
import { thisRound } from './Taken';

function offerTasks(id: number, config: TaskConfig, baseId?: number, filled?: typeof jar): void {
  const [, rows] = config;
  countTasks(
    id,
    rows.map(([code, [goal = 0], , deed]) => ({ id: code, deed, goal })),
  );
  offer<TaskConfig, TaskData, TaskClaim & Partial<JarClaim>>(id, {
    config,
    baseId,
    dataOf: player => ({ tasks: tasksOf(player, id), ...filled?.dataOf(player) }),
    act(player, { code, center }) {
      if (center) return filled?.claim(player, code);
      if (!takeTask(player, id, code)) return undefined;
      filled?.fill(player);
      return { reward: give(player, rows.find(([task]) => task === code)![2]) };
    },
  });
}

for (const [id, config] of Object.entries(sampleTasks))
  offerTasks(Number(id), config, undefined, Number(id) === EATYE.Act376 ? jar : undefined);
// in the dress of other festivals
for (const id of [EATYE.Act1020, EATYE.Act2020]) offerTasks(id, sampleTasks[EATYE.Act20]!, EATYE.Act20);
offerTasks(EATYE.Act1042, sampleTasks[EATYE.Act42]!, EATYE.Act42);

const paidTasks = (player: Player) => tasksOf(player, EATYE.Act376).filter(({ received }) => received).length;
ranked(RankType.ActTaskScoreRank, player => strengthOf(player) + 10 * paidTasks(player));
settles(RankType.ActTaskScoreRank, { name: '万仙争先积分排行', each: 'round' });

// ---------------------------------------------------------------- days

function offerDays(id: number, baseId?: number): void {
  const dataOf = (player: Player): ClaimDayData => ({
    curDay: daysHere(player),
    received: [...thisRound(player).in(id).keys()],
  });
  offer<readonly ClaimDay[], ClaimDayData, DayClaim>(id, {
    config: sampleClaimDays,
    baseId,
    dataOf,
    act(player, { code }) {
      const row = claimDayRows(sampleClaimDays, dataOf(player)).find(day => day.id === code);
      if (row?.status !== GoodsState.CANGET) return undefined;
      thisRound(player).add(id, sampleClaimDays.find(([, day]) => day === code)![0]);
      return { reward: give(player, row.rewards) };
    },
  });
}

offerDays(EATYE.Act68);
for (const id of [EATYE.Act1068, EATYE.Act2068]) offerDays(id, EATYE.Act68);

// ---------------------------------------------------------------- what players have

/** By element, class and star. */
function heroCounts(player: Player): number[][][] {
  const counts: number[][][] = [];
  for (const hero of player.get(Heroes).all) {
    const { race, heroClass, initStar } = rowOf(hero);
    const ofClass = ((counts[race - 1] ??= [])[heroClass - 1] ??= []);
    ofClass[initStar] = (ofClass[initStar] ?? 0) + 1;
  }
  return counts;
}

const collected = (player: Player): CollectData => ({
  received: [...thisRound(player).in(EATYE.Act11).keys()],
  heroCounts: heroCounts(player),
  itemCounts: sampleCollection.flatMap(([, [condition]]) => {
    if (condition[0] !== CollectKind.Items) return [];
    return { code: condition[1], num: player.get(Bag).count(condition[1]) };
  }),
});

offer<readonly CollectGoal[], CollectData, CollectClaim>(EATYE.Act11, {
  config: sampleCollection,
  dataOf: collected,
  act(player, { id }) {
    const row = collectRows(sampleCollection, collected(player)).find(goal => goal.id === id);
    if (row?.status !== GoodsState.CANGET) return undefined;
    thisRound(player).add(EATYE.Act11, id);
    return { reward: give(player, row.rewards) };
  },
});

onDeed((player, deed) => {
  if ([Deed.HeroSummoned, Deed.HeroRaised, Deed.ItemUsed].includes(deed)) tellData(EATYE.Act11, player);
});
