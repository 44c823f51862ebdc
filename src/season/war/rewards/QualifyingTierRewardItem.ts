import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BtnColor } from '../../../data/BtnColor';
import { field } from '../../../engine/fields';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { Things } from '../../../ui/common/item/ItemGrid';
import type { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import { QualifyingTierModel } from '../QualifyingTierModel';
import type { QualifyingTierBadge } from '../tier/QualifyingTierBadge';

/** In the order in which they are listed. */
export enum TierRewardState {
  CanGet = 0,
  /** The player hasn't been in that tier. */
  CantGet = 1,
  Got = 2,
}

interface TierReward {
  code: number;
  /** The tier that it takes. */
  level: number;
  rewards?: Things;
  state: TierRewardState;
  onClaim(code: number, level: number): void;
}

/** What the player gets once a season for reaching a tier. */
@RegisterClass('QualifyingTierRewardItem')
export class QualifyingTierRewardItem extends BaseItem<TierReward> {
  @field badge!: QualifyingTierBadge;
  @field tierTxt!: GameLabel;
  @field rewards!: RewardStrip;
  @field claimBtn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.claimBtn, TouchEventType.Click, () => this.data.onClaim(this.data.code, this.data.level));
  }

  override onRefresh(): void {
    const { level, rewards, state } = this.data;
    this.badge.level = level;
    this.tierTxt.string = QualifyingTierModel.getTierName(level);
    this.rewards.things = rewards;
    this.claimBtn.color = state === TierRewardState.CanGet ? BtnColor.YELLOW : BtnColor.GRAY;
    this.claimBtn.string = state === TierRewardState.Got ? '已领取' : '领取';
  }
}
