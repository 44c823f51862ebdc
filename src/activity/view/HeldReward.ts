import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TimerMgr } from '../../core/time/TimerMgr';
import type { RewardEntityList } from '../../net/entity/RewardEntityList';
import { RewardParser } from '../../net/entity/RewardParser';
import type { SReward } from '../../net/records/SReward';
import { RewardPopup, type RewardPopupArgs } from '../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../ui/view/UIMgr';
import type { ActAnswer } from '../ActActions';

/** Seconds: what the player has won is theirs by then, however long the effect takes. */
const LONGEST = 5;

/**
 * What an action has brought, while its effect plays. The window calls `keep` with the answer, and `show` both when the
 * effect has ended and when it hides: whichever comes first shows the rewards.
 */
export class HeldReward {
  private reward?: SReward;
  private rewards?: RewardEntityList;
  private timer = 0;

  /** The cost goes at once. `rewards` is what will be shown, when it isn't simply the whole. */
  keep({ reward, cost }: ActAnswer, rewards = RewardParser.Ins.entitiesIn(reward)): void {
    this.show();
    RewardParser.Ins.apply(undefined, cost);
    this.reward = reward;
    this.rewards = rewards;
    this.timer = TimerMgr.Ins.once(LONGEST, () => this.credit());
  }

  /** `args` are for a player who is still there: an offer to draw again, for example. */
  show(args: Omit<RewardPopupArgs, 'rewards' | 'rewardBundle'> = {}): void {
    const { rewards } = this;
    this.rewards = undefined;
    this.credit();
    if (rewards?.length) UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { ...args, rewards });
  }

  private credit(): void {
    const { reward } = this;
    this.reward = undefined;
    TimerMgr.Ins.remove(this.timer);
    RewardParser.Ins.apply(reward, undefined, false);
  }
}
