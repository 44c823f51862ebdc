import type { Thing } from '../../../bag/item/ItemTable';
import { FeatureId } from '../../../data/FeatureId';
import type { BountyConfig, BountyTask } from './bounties';
import type { RoundBountyConfig } from './roundBounty';

/** What the world offers and the previews show. */

const SUMMON = 30000001;
const PILL = 30000002;
const FLOWER = 30000351;

const task = (id: number, goal: number, rewards: readonly Thing[], title: string): BountyTask => {
  return [id, [goal], rewards, 0, title];
};

// biome-ignore format: a kind each
export const sampleBounties: BountyConfig = [
  [
    [1, [task(1, 10, [[3, FLOWER, 5], [3, SUMMON, 2], [1, 2, 20_000]], '召唤灵将10次')], [[3, SUMMON]]],
    [2, [task(2, 50, [[3, FLOWER, 5], [3, 34200004, 2], [1, 2, 20_000]], '获得50符咒积分')], [[1, 20]]],
    [3, [task(3, 500, [[3, FLOWER, 10], [3, PILL, 10], [1, 2, 50_000]], '消耗500元宝')], [[1, 1]]],
  ],
  0,
  [10, 10, 10],
];

const supplies: readonly Thing[] = [
  [3, FLOWER, 3],
  [3, PILL, 5],
  [1, 1, 50],
];

export const sampleRoundBounty: RoundBountyConfig = [
  [[1, [task(1, 10, supplies, '战胜10波敌人'), task(2, 30, supplies, ''), task(3, 60, supplies, '')]]],
  [
    [
      0,
      0,
      0,
      0,
      1,
      FeatureId.RiskMain,
      'dawn_surroundings',
      '斩妖除魔\n步步有赏',
      '累计胜场',
      '战胜敌人进度',
      '战胜敌人，领取补给',
    ],
  ],
  [3],
];
