import { RankType } from '../../../data/RankType';
import type { GiftRankConfig } from './giftRank';
import type { RaceConfig } from './rankRace';

/** What the world offers and the previews show. */

export const sampleGift: GiftRankConfig = [[[3, 30000351, 1]]];

export const sampleRace: RaceConfig = [
  [RankType.SummonRaceRank, 0, '活动期间每召唤一次灵将，记<color=#ffd98a>1次</color>'],
  [RankType.CharmRaceRank, 0, '活动期间开启符咒，所得<color=#ffd98a>符咒积分</color>计入排名'],
];
