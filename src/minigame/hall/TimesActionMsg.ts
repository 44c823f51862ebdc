import { message, one, u32 } from '../../net/message/message';
import { ask, query, serverModule } from '../../net/message/serverModule';
import { EntityList } from '../../net/records/SEntity';
import { SCost, SReward } from '../../net/records/SReward';

const info = { info: one(2, message({ num: u32(1) })) };

/** Server module 42: something that can be done a number of times. */
export const TimesActionMsg = serverModule(42, {
  getInfo: query(2, {}, info),
  act: ask(
    4,
    { num: u32(1) },
    { ...info, cost: one(3, SCost), reward: one(4, SReward), extraItems: one(5, EntityList) },
  ),
});
