import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import type { DayCardConfig, DayCardData, PrivilegeCardConfig, PrivilegeCardData } from './cards';

// What the world offers and the preview shows. Goods ids are 1000 + the price in yuan.

const HOUR = 3600;

// biome-ignore-start format: a row each
export const monthCard: DayCardConfig = [
  1030,
  30,
  [
    [1, 1, 300],
    [3, 30000001, 2],
  ],
  [[1, 1, 100]],
  2 * HOUR,
];
export const weekCard: DayCardConfig = [
  1006,
  7,
  [
    [1, 1, 60],
    [3, 30000002, 10],
  ],
  [
    [1, 1, 30],
    [3, 30000008, 10],
  ],
  HOUR,
  50,
];
export const privilegeCard: PrivilegeCardConfig = [
  1068,
  [
    [1, 1, 680],
    [3, 30000005, 1],
  ],
  4 * HOUR,
  100,
  [
    [1, 1, 60],
    [3, 30000002, 5],
  ],
];
export const dailyGift: PrivilegeCardConfig = [
  0,
  [],
  0,
  0,
  [
    [1, 2, 10_000],
    [3, 30000002, 2],
  ],
];
export const riverCard: DayCardConfig = [
  1030,
  30,
  [[1, 1, 300]],
  [
    [3, 30000021, 50],
    [3, 30000028, 2],
  ],
  0,
  0,
  0,
  200,
];
export const caveCard: DayCardConfig = [
  1098,
  30,
  [
    [1, 1, 980],
    [3, 30000001, 5],
  ],
  [
    [1, 1, 50],
    [3, 30000007, 3],
  ],
  2 * HOUR,
  50,
  2,
];
// biome-ignore-end format: a row each

/** It was bought an hour ago. */
export function sampleDayCard(actId: number, config: DayCardConfig, isBought = true): ActArgs {
  samplePrices();
  const buyDt = isBought ? TimeMgr.Ins.serverTime() - HOUR : undefined;
  return sampleAct(actId, config, { buyDt } satisfies DayCardData);
}

export function sampleWelfareCards(): ActArgs {
  sampleDayCard(EATYE.Act9, monthCard);
  sampleDayCard(EATYE.Act1009, weekCard, false);
  sampleAct(EATYE.Act1092, dailyGift, { isGift: true } satisfies PrivilegeCardData);
  return sampleAct(EATYE.Act92, privilegeCard, {} satisfies PrivilegeCardData);
}
