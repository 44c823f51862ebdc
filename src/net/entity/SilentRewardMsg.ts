import { i32, list, message, one } from '../message/message';
import { push, serverModule } from '../message/serverModule';
import { SReward } from '../records/SReward';

const SilentReward = message({ id: i32(1), reward: one(2, SReward) });

/** Server module 14: rewards that no window shows. */
export const SilentRewardMsg = serverModule(14, {
  reward: push(1, SilentReward),
  rewards: push(2, { info: list(1, SilentReward) }),
});
