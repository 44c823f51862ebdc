import type { LimitedGoods } from './limitedGoods';

// biome-ignore-start format: a row each
export const heroShowcase: readonly LimitedGoods[] = [
  [1, 1328, [[4, 41000409, 1]], 1, 0, '九霞', [], 0, 'hero_card_1088'],
  [
    2,
    1128,
    [
      [4, 41000110, 1],
      [3, 30000002, 50],
    ],
    1,
    0,
    '墨刃',
    [],
    0,
    'hero_card_1022',
  ],
];

export const skinShowcase: readonly LimitedGoods[] = [
  [
    1,
    1128,
    [
      [3, 30000051, 1],
      [1, 1, 1280],
    ],
    1,
    0,
    '凌霄·归剑',
    [],
    220401,
    'hero_card_1271',
    '限定',
  ],
  [
    2,
    1098,
    [
      [3, 30000052, 1],
      [3, 30000001, 10],
    ],
    1,
    0,
    '九霞·月白',
    [],
    210409,
    'hero_card_1165',
    '典藏',
  ],
  [
    3,
    1648,
    [
      [3, 30000053, 1],
      [3, 30000001, 50],
      [1, 1, 3280],
    ],
    1,
    0,
    '凌霄·焚天',
    [],
    230401,
    'hero_card_1887',
    '传说',
  ],
];
// biome-ignore-end format: a row each
