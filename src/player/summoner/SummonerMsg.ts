import { one } from '../../net/message/message';
import { ask, serverModule } from '../../net/message/serverModule';
import { SummonerInfo } from '../../net/records/Summoner';

/** Server module 63: the player's own figure. */
export const SummonerMsg = serverModule(63, {
  info: ask(1, {}, { info: one(2, SummonerInfo) }),
});
