import { RegisterClass } from '../core/base/RegisterClass';

/** What the player's device remembers of the adventure. */
@RegisterClass('RiskCacheVo')
export class RiskCacheVo {
  /** The last boss stage whose victory was shown. */
  bossStage = 0;
}

/** The same for a day. */
@RegisterClass('RiskDailyVo')
export class RiskDailyVo {
  /** The player has looked at the friends who help. */
  isHelperSeen = false;
}
