import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { TalismanModule } from './TalismanModule';
import { TalismanMsg } from './TalismanMsg';

@RegisterProxy
@RegisterClass('TalismanProxy')
export class TalismanProxy extends ServerProxy<typeof TalismanMsg> {
  static get Ins() {
    return single(TalismanProxy);
  }

  constructor() {
    super(TalismanMsg, {
      getInfo({ info }) {
        TalismanModule.Ins.info = info;
      },
      claim({ info, rewardInfo, costInfo }, [done]) {
        RewardParser.Ins.apply(rewardInfo, costInfo);
        TalismanModule.Ins.info = info;
        if (typeof done === 'function') done();
      },
    });
  }

  requestInfo(): void {
    this.send('getInfo');
  }

  /** The next milestone, whichever that is. */
  claimMilestone(done?: () => void): void {
    this.send('claim', { code: 0 }, [done]);
  }
}
