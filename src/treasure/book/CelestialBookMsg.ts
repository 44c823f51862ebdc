import { i64, one, text, u32 } from '../../net/message/message';
import { ask, push, query, serverModule, tell } from '../../net/message/serverModule';
import { SCost, SReward } from '../../net/records/SReward';
import { SummonerInfo } from '../../net/records/Summoner';
import { VehicleInfo } from '../../net/records/Vehicle';

const code = u32(1);
const grown = { cost: one(2, SCost), bookInfo: one(3, VehicleInfo) };

/** Server module 100. A book is activated with an item, by the bag's `compose`. */
export const CelestialBookMsg = serverModule(100, {
  info: query(1, {}, { bookInfo: one(2, VehicleInfo) }),
  /** So many steps at once. */
  levelUp: ask(3, { lv: u32(1) }, grown),
  starUp: ask(5, { code }, grown),
  /** Code 0 takes off what the hero studies. The answer has the books whose hero is another one now. */
  wear: ask(7, { code, heroUuid: text(2) }, { bookInfo: one(2, VehicleInfo) }),
  redeem: ask(9, { code }, { cost: one(2, SCost), reward: one(3, SReward), bookInfo: one(4, VehicleInfo) }),
  /** The player's own figure carries that book from now on, or with 0 none: `shown` tells it. */
  show: tell(11, { code }),
  shown: push(12, { err: i64(1), summonerInfo: one(2, SummonerInfo) }),
  changed: push(13, { bookInfo: one(1, VehicleInfo) }),
  refine: ask(14, { lv: u32(1) }, { bookInfo: one(2, VehicleInfo), cost: one(3, SCost) }),
});
