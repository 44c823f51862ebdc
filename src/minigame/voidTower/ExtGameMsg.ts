import { i32, one } from '../../net/message/message';
import { ask, query, serverModule } from '../../net/message/serverModule';
import { SReward } from '../../net/records/SReward';

/** Server module 80: how far the player is in the void tower. `id` is a layer, in the answers the highest one passed. */
export const ExtGameMsg = serverModule(80, {
  getLevel: query(1, {}, { id: i32(2) }),
  reportPass: ask(3, { id: i32(1) }, { reward: one(2, SReward), id: i32(3) }, { handleErrors: true }),
});
