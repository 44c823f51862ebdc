import { EATYE } from '../../../data/EATYE';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import type {
  ChargeDaysConfig,
  ChargeDaysData,
  ChargeGiftConfig,
  ChargeGiftData,
  ChargeGoal,
  ChargeStageConfig,
  ChargeStageData,
} from './charges';

// What the world offers and the preview shows. Goods ids are 1000 + the price in yuan.

// biome-ignore-start format: a row each
export const chargeGifts: ChargeGiftConfig = [
  [
    [
      1,
      1006,
      [
        [1, 1, 60],
        [3, 30000002, 20],
      ],
      2,
    ],
    [
      2,
      1030,
      [
        [1, 1, 300],
        [3, 30000001, 5],
      ],
      2,
    ],
    [
      3,
      1098,
      [
        [1, 1, 980],
        [3, 30000005, 1],
      ],
      1,
    ],
  ],
  [
    [
      30,
      [
        [3, 30000001, 2],
        [1, 2, 50_000],
      ],
    ],
    [
      98,
      [
        [3, 30000001, 5],
        [3, 30000007, 10],
      ],
    ],
    [
      328,
      [
        [3, 30000005, 2],
        [3, 30000013, 2],
      ],
    ],
    [
      648,
      [
        [3, 30000029, 1],
        [3, 30000001, 20],
      ],
    ],
  ],
];

const goals: readonly ChargeGoal[] = [
  [1, 0, [[1, 1, 20]]],
  [
    2,
    6,
    [
      [1, 1, 60],
      [3, 30000002, 10],
    ],
  ],
  [
    3,
    30,
    [
      [3, 30000001, 3],
      [1, 2, 50_000],
    ],
  ],
  [
    4,
    68,
    [
      [3, 30000001, 5],
      [3, 30000008, 30],
    ],
    2,
  ],
  [
    5,
    128,
    [
      [3, 30000005, 1],
      [3, 30000007, 10],
    ],
    2,
  ],
  [
    6,
    328,
    [
      [3, 30000029, 1],
      [3, 30000013, 3],
    ],
    3,
  ],
];
/** Rounds follow each other, all alike. */
export const chargeStages: ChargeStageConfig = [
  5,
  [
    [1, goals],
    [2, goals],
    [3, goals],
  ],
];

export const chargeDays: ChargeDaysConfig = [
  0,
  [
    [
      1,
      1,
      [
        [1, 1, 60],
        [3, 30000002, 10],
      ],
    ],
    [
      2,
      2,
      [
        [3, 30000001, 2],
        [3, 30000008, 20],
      ],
    ],
    [
      3,
      3,
      [
        [3, 30000001, 3],
        [3, 30000007, 5],
      ],
    ],
    [
      4,
      5,
      [
        [3, 30000005, 1],
        [3, 30000001, 5],
      ],
    ],
    [
      5,
      7,
      [
        [3, 30000029, 1],
        [3, 30000013, 2],
      ],
    ],
  ],
];
// biome-ignore-end format: a row each

export function sampleChargeGifts(): ActArgs {
  samplePrices();
  const data = { giftBuys: [[1, 2]], amount: 110, claimedTiers: [30] } satisfies ChargeGiftData;
  return sampleAct(EATYE.Act130, chargeGifts, data);
}

export const sampleChargeStages = (): ActArgs =>
  sampleAct(EATYE.Act52, chargeStages, { amount: 12, received: '[1]' } satisfies ChargeStageData);

export const sampleChargeDays = (): ActArgs =>
  sampleAct(EATYE.Act7, chargeDays, { day: 2, received: [1] } satisfies ChargeDaysData);
