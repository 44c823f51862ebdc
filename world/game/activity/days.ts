/*
 * Offers activities whose tasks open or pay out by day: lists of days with a reward for each, and
 * a carnival with tasks, gifts and score rewards. Both kinds register their tasks with countTasks
 * when they are set up, and read the progress back with tasksOf. Claims are kept in thisRound
 * under the activity's id, where the carnival puts gifts and score rewards side by side. The state
 * shown to the player is worked out from these on request, and act checks against the same state.
 */
import {
  type CarnivalClaim,
  type CarnivalConfig,
  type CarnivalData,
  goalOf,
  scoreState,
} from '../../../src/activity/task/days/carnival';
import { doingOf, sampleCarnival } from '../../../src/activity/task/days/sampleCarnival';
import { sampleCalendar, sampleSevenDays } from '../../../src/activity/task/days/sampleTaskDays';
import {
  dayAt,
  type TaskDay,
  type TaskDayClaim,
  type TaskDaysData,
  taskDayRows,
} from '../../../src/activity/task/days/taskDays';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { now } from '../../clock';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { offer, period } from './activity';
import { countTasks, takeTask, tasksOf } from './actTasks';
import { thisRound } from './Taken';

/**
 * The day of the activity, measured from the start of the period.
 */
const today = () => dayAt(now(), period().startDt);

function offerDays(id: number, days: readonly TaskDay[]): void {
  // Tasks of all days are registered together, whatever day it is. A task without a goal gets 0.
  countTasks(
    id,
    days.flatMap(([, tasks]) => tasks.map(([code, [goal = 0], deed]) => ({ id: code, deed, goal }))),
  );
  const dataOf = (player: Player): TaskDaysData => ({
    tasks: tasksOf(player, id),
    dayInfo: days.map(([day]) => [day, thisRound(player).times(id, day)]),
  });
  offer<readonly TaskDay[], TaskDaysData, TaskDayClaim>(id, {
    config: days,
    dataOf,
    act(player, { code }) {
      // The code names a day, not a task. Its status comes from the same rows that are built from
      // the player's data, so an unknown day has no row and is refused.
      const row = taskDayRows(days, dataOf(player), today()).find(({ day }) => day === code);
      if (row?.status !== GoodsState.CANGET) return undefined;
      thisRound(player).add(id, code);
      return { reward: give(player, row.rewards) };
    },
  });
}

offerDays(EATYE.Act336, sampleSevenDays);
offerDays(EATYE.Act10336, sampleCalendar);

// ---------------------------------------------------------------- the carnival

const { t_task, gifts, scoreRewards } = sampleCarnival;

/** Score rewards have their ids after those of the gifts. */
const SCORES = 1000;

/**
 * Sets up one carnival. Several may share the sample config, since tasks and claims are kept by
 * id.
 */
function offerCarnival(id: number, baseId?: number): void {
  countTasks(
    id,
    t_task.map(task => ({ id: task.code, deed: doingOf(task), goal: goalOf(task) })),
  );
  const dataOf = (player: Player): CarnivalData => {
    const tasks = tasksOf(player, id);
    const taken = [...thisRound(player).in(id)];
    const done = t_task.filter(({ code }) => tasks.some(task => task.code === code && task.received));
    return {
      tasks,
      totalScore: done.reduce((sum, { score = 0 }) => sum + score, 0),
      scoreGot: taken.filter(([row]) => row > SCORES).map(([row]) => row - SCORES),
      buyList: taken.filter(([row]) => row < SCORES).map(([id, num]) => ({ id, num })),
    };
  };
  /** Of a day that has come. */
  const giftOf = (code: number) => gifts.find(gift => gift.id === code && gift.days <= today());

  offer<CarnivalConfig, CarnivalData, CarnivalClaim>(id, {
    config: sampleCarnival,
    baseId,
    dataOf,
    buy(player, code) {
      // A gift that is unknown or whose day has not come leaves goodsId undefined and is refused,
      // as is one that is not sold by goodsId.
      const { goodsId, limitNum = 0, rewards } = giftOf(code) ?? {};
      return goodsId && thisRound(player).takeUpTo(limitNum, id, code) ? rewards : undefined;
    },
    act(player, claim) {
      if (claim.opType === 1) {
        // Tasks of later days can't be claimed ahead, even if they are already done.
        const task = t_task.find(({ code, days }) => code === claim.code && days <= today());
        return task && takeTask(player, id, task.code) ? { reward: give(player, task.rewards) } : undefined;
      }
      if (claim.opType === 2) {
        const row = scoreRewards.find(row => row.id === claim.id);
        if (!row || scoreState(row, dataOf(player)) !== GoodsState.CANGET) return undefined;
        thisRound(player).add(id, SCORES + row.id);
        return { reward: give(player, row.rewards) };
      }
      const gift = giftOf(claim.id);
      // Gifts with a goodsId go through buy. The limit is checked before charging, so a refused
      // gift costs nothing.
      if (!gift || gift.goodsId || thisRound(player).times(id, gift.id) >= gift.limitNum) return undefined;
      const cost = charge(player, gift.costs ?? []);
      if (!cost) return undefined;
      // Counted once the charge has succeeded; dataOf reports this number in buyList.
      thisRound(player).add(id, gift.id);
      return { cost, reward: give(player, gift.rewards) };
    },
  });
}

offerCarnival(EATYE.Act407);
offerCarnival(EATYE.Act1407, EATYE.Act407);
