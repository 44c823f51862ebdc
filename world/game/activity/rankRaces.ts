import type { GiftRankConfig, HeroGift } from '../../../src/activity/task/ranking/giftRank';
import type { RaceConfig } from '../../../src/activity/task/ranking/rankRace';
import { sampleGift, sampleRace } from '../../../src/activity/task/ranking/sampleRaces';
import { EATYE } from '../../../src/data/EATYE';
import { RankType } from '../../../src/data/RankType';
import { HeroTable } from '../../../src/hero/HeroTable';
import { filled } from '../../tables/filled';
import { Deed, onDeed } from '../deeds';
import { ranked, rankedOthers, strengthOf } from '../rankings';
import type { Player } from '../server/Player';
import { world } from '../server/world';
import { settles } from '../settlements';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

// ---------------------------------------------------------------- gifts for heroes

/** By the hero's code. Others have begun already. */
class HeroGifts extends Map<number, number> {
  constructor() {
    super([
      [41000409, 166],
      [41000301, 98],
      [41000401, 52],
      [41000110, 7],
    ]);
  }
}

const gifts = () => inPeriod(world, HeroGifts);

rankedOthers(RankType.ActHeroRank, () => [...gifts()].map(([code, key]) => ({ key, additionInfo: String(code) })));

offer<GiftRankConfig, object, HeroGift>(EATYE.Act351, {
  config: sampleGift,
  dataOf: () => ({}),
  act(player, { id, num }) {
    const cost = filled(HeroTable).get(id) && charge(player, sampleGift[0]!, num);
    if (!cost) return undefined;
    gifts().set(id, (gifts().get(id) ?? 0) + num);
    return { cost, reward: give(player, [[1, 2, 2000]], num) };
  },
});

// ---------------------------------------------------------------- races

/** What the player has done since they began. */
class RaceCounts {
  readonly byDeed = new Map<Deed, number>();
}

const countsOf = (player: Player) => inPeriod(player, RaceCounts).byDeed;

function race(rankType: RankType, counted: Deed): void {
  const countOf = (player: Player) => countsOf(player).get(counted) ?? 0;
  onDeed((player, deed, num) => {
    if (deed === counted) countsOf(player).set(deed, countOf(player) + num);
  });
  ranked(rankType, player => strengthOf(player) + countOf(player));
}

race(RankType.SummonRaceRank, Deed.HeroSummoned);
race(RankType.CharmRaceRank, Deed.TalismanPointsGained);
settles(RankType.SummonRaceRank, { name: '唤灵冲榜', each: 'round' });
settles(RankType.CharmRaceRank, { name: '符咒冲榜', each: 'round' });

offer<RaceConfig, object>(EATYE.Act404, { config: sampleRace, dataOf: () => ({}) });
