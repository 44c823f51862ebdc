import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RegisterProxy } from '../session/NetProxyRegistry';
import { ServerProxy } from '../session/ServerProxy';
import { RewardParser } from './RewardParser';
import { SilentRewardMsg } from './SilentRewardMsg';

@RegisterProxy
@RegisterClass('SilentRewardProxy')
export class SilentRewardProxy extends ServerProxy<typeof SilentRewardMsg> {
  static get Ins() {
    return single(SilentRewardProxy);
  }

  constructor() {
    super(SilentRewardMsg, {
      reward: null,
      rewards: ({ info = [] }) => {
        for (const { reward } of info) RewardParser.Ins.apply(reward, undefined, false);
      },
    });
  }
}
