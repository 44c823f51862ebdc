import type { HeroPackConfig } from './heroPacks';
import type { ChainPack, ValuePack } from './singlePacks';
import type { GiftRow } from './tabGifts';

// What the world offers and the previews show. Goods ids are 1000 + the price in yuan.

// biome-ignore-start format: a row each
export const chainPacks: readonly ChainPack[] = [
  [
    1,
    1006,
    [
      [1, 1, 60],
      [3, 30000001, 3],
      [3, 30000002, 20],
      [3, 30800409, 20],
    ],
  ],
  [
    2,
    1030,
    [
      [1, 1, 300],
      [3, 30000001, 8],
      [3, 30000007, 10],
      [3, 30800409, 30],
    ],
  ],
  [
    3,
    1068,
    [
      [1, 1, 680],
      [3, 30000001, 15],
      [3, 30000005, 2],
      [3, 30800409, 50],
    ],
  ],
];

export const newRolePacks: readonly GiftRow[] = [
  [
    1,
    1006,
    '启程礼包',
    [
      [1, 1, 60],
      [3, 30000001, 5],
      [3, 30000002, 30],
    ],
    0,
    'banner_spring_road',
    '启程礼包',
  ],
  [
    2,
    1030,
    '进阶礼包',
    [
      [1, 1, 300],
      [3, 30000001, 12],
      [3, 30000007, 20],
      [3, 30000008, 50],
    ],
    0,
    'banner_lake_road',
    '进阶礼包',
  ],
  [
    3,
    1068,
    '凌云礼包',
    [
      [1, 1, 680],
      [3, 30000001, 25],
      [3, 30000005, 3],
      [3, 30000013, 3],
    ],
    0,
    'banner_night_road',
    '凌云礼包',
  ],
];

export const valuePack: ValuePack = [
  1006,
  1,
  [
    [1, 1, 120],
    [3, 30000001, 2],
    [3, 30000010, 2],
    [3, 30000008, 20],
  ],
];

const HOUR = 3600;
export const heroPacks: HeroPackConfig = [
  [
    [
      1,
      1030,
      [
        [1, 1, 300],
        [3, 30000005, 1],
        [3, 30000002, 100],
        [3, 30000007, 20],
      ],
      6 * HOUR,
    ],
    [
      2,
      1006,
      [
        [1, 1, 60],
        [3, 30000001, 3],
        [3, 30000008, 50],
      ],
      3 * HOUR,
    ],
  ],
];
// biome-ignore-end format: a row each
