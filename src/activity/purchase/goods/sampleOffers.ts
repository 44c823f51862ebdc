import type { ExchangeOffer, ExchangeTab } from './exchange';

// What the world offers and the preview shows. The festivals' cakes and lanterns come from packs and tasks.

// biome-ignore-start format: a row each
export const giftOffers: readonly ExchangeOffer[] = [
  [
    1,
    [
      [1, 2, 20_000],
      [3, 30000002, 5],
    ],
    [[1, 1, 0]],
    1,
    '',
  ],
  [2, [[3, 30000001, 2]], [[1, 1, 200]], 3, '召唤令特惠'],
  [3, [[3, 30000010, 5]], [[1, 1, 50]], 5, '加速符特惠'],
  [4, [[3, 30000008, 10]], [[1, 2, 20_000]], 200, '强化石'],
];

export const marketOffers: readonly ExchangeOffer[] = [
  [1, [[3, 30000001, 5]], [[3, 30000026, 25]], 5, '召唤令'],
  [2, [[3, 30000013, 1]], [[3, 30000026, 40]], 5, '九转金丹'],
  [3, [[3, 30801050, 10]], [[3, 30000026, 60]], 3, '万能碎片'],
  [4, [[3, 30000002, 10]], [[3, 30000026, 5]], 99, '经验丹'],
];

export const messengerOffers: readonly ExchangeOffer[] = [
  [1, [[3, 30000026, 1]], [[3, 30000022, 20]], 20, '碎银换月饼'],
  [2, [[3, 30000026, 3]], [[1, 1, 30]], 10, '元宝换月饼'],
];

export const rareOffers: readonly ExchangeOffer[] = [
  [1, [[3, 30000029, 1]], [[3, 30000026, 800]], 1, '灵将自选令'],
  [2, [[3, 30000119, 5]], [[3, 30000026, 50]], 10, '天外陨铁'],
  [3, [[3, 30000188, 10]], [[3, 30000026, 20]], 20, '天命石'],
];

export const sampleTabs: readonly ExchangeTab[] = [
  [marketOffers.slice(0, 3), '灵将阁'],
  [
    [
      [11, [[3, 30000007, 5]], [[3, 30000118, 20]], 10, '突破石'],
      [12, [[3, 30000119, 1]], [[3, 30000118, 50]], 10, '天外陨铁'],
    ],
    '百宝阁',
  ],
];

export const riverOffers: readonly ExchangeOffer[] = [
  [1, [[3, 30000027, 3]], [[3, 30000021, 50]], 10, '引魂香'],
  [2, [[3, 30000028, 1]], [[3, 30000021, 100]], 5, '凝魂灯'],
  [3, [[3, 30000020, 20]], [[3, 30000021, 30]], 50, '炼魂砂'],
];
// biome-ignore-end format: a row each
