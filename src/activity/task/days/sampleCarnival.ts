import type { Thing } from '../../../bag/item/ItemTable';
import { FeatureId } from '../../../data/FeatureId';
import { type Doing, doingTitle } from '../sampleDoings';
import type { CarnivalConfig, CarnivalGift, CarnivalTask } from './carnival';

// What the world offers and the preview shows. The world counts what players do by the kinds.

const days = [1, 2, 3, 4, 5, 6, 7];

/** By tab: what is to be done, how much more of it each day, and where. */
const goals: readonly (readonly [tab: number, kind: Doing, step: number, goToId?: number])[] = [
  [1, 113, 5, FeatureId.RiskMain],
  [1, 112, 1, FeatureId.HangupIncome],
  [1, 115, 2],
  [2, 119, 3, FeatureId.Hero],
  [2, 120, 2, FeatureId.SummonFunc],
  [2, 118, 2, FeatureId.Equip],
];

/** The task's code ends with what it asks for. */
export const doingOf = ({ code }: CarnivalTask): Doing => (code % 1000) as Doing;

const tasksOfDay = (day: number): CarnivalTask[] =>
  goals.map(([tabType, kind, step, goToId]) => {
    const goal = day * step;
    const rewards: Thing[] = [
      [1, 1, 10 * day],
      [3, 30000002, day],
    ];
    const target = JSON.stringify([goal]);
    return {
      code: 1000 * day + kind,
      days: day,
      tabType,
      target,
      score: 10,
      desc: doingTitle(kind, goal),
      rewards,
      goToId,
    };
  });

/** By day: what is sold, for how many yuan. */
const prices = [6, 30, 30, 68, 68, 98, 128];

const giftsOfDay = (day: number): CarnivalGift[] => [
  { days: day, id: 10 * day, name: '每日心意', limitNum: 1, rewards: [[1, 2, 5000 * day]] },
  {
    days: day,
    id: 10 * day + 1,
    name: '元宝特惠',
    limitNum: 3,
    costs: [[1, 1, 60]],
    rewards: [[3, 30000008, 10 + 5 * day]],
  },
  {
    days: day,
    id: 10 * day + 2,
    name: `嘉年华第${day}日礼包`,
    limitNum: 1,
    goodsId: 1000 + prices[day - 1]!,
    rewards: [
      [1, 1, 100 * day],
      [3, 30000001, 2 * day],
    ],
  },
];

export const sampleCarnival: CarnivalConfig = {
  t_task: days.flatMap(tasksOfDay),
  tabConfig: [
    { kind: 1, tabName: '历练目标', tabWeight: 1 },
    { kind: 2, tabName: '成长目标', tabWeight: 2 },
  ],
  gifts: days.flatMap(giftsOfDay),
  scoreRewards: [20, 60, 120, 200, 300, 400].map((num, i) => ({
    id: i + 1,
    num,
    rewards: [
      [1, 1, 2 * num],
      [3, 30000001, i + 1],
    ],
  })),
};
