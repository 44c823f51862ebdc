import { TimerMgr } from '../core/time/TimerMgr';
import { RewardParser } from '../net/entity/RewardParser';
import type { SReward } from '../net/records/SReward';

/** Seconds after which the reward counts although nobody has shown it. */
const LONGEST = 6;

/** What a caught spirit was sold for. It counts when it has flown into the bar of the fishing window. */
export class HeldSale {
  private reward?: SReward;
  private timer = 0;

  /** The one before counts now. */
  hold(reward: SReward): void {
    this.credit();
    this.reward = reward;
    this.timer = TimerMgr.Ins.once(LONGEST, () => this.credit());
  }

  credit(): void {
    const { reward } = this;
    this.drop();
    RewardParser.Ins.apply(reward, undefined, false);
  }

  drop(): void {
    TimerMgr.Ins.remove(this.timer);
    this.reward = undefined;
  }
}
