import { EntityFactory } from '../../../net/entity/EntityFactory';
import { type ExploreConfig, type ExploreData, leftOf } from './explore';

const ranks = { 限定: 2, 稀有: 1 };

/** What can be won, the rarest first. */
export function prizeRows({ limitPool, rewardPool }: ExploreConfig, data: ExploreData) {
  const limited = limitPool.map(prize => {
    return { rewards: prize.rewards, rarity: prize.name, num: leftOf(prize, data), rank: ranks[prize.name] };
  });
  const common = rewardPool.map(({ rewards }) => ({ rewards, rarity: undefined, num: undefined, rank: 0 }));
  return [...limited, ...common]
    .map(({ rewards: [[kind, code, num] = [0, 0, 0]], ...row }) => {
      const quality = EntityFactory.Ins.createByType(kind, code)?.quality ?? 0;
      return { ...row, base: { kind, code, num }, quality };
    })
    .sort((a, b) => b.rank - a.rank || b.quality - a.quality);
}
