import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import type { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { QualifyingTierModel } from '../QualifyingTierModel';
import type { QualifyingTierBadge } from '../tier/QualifyingTierBadge';

export interface IncomeStep {
  /** From this tier on. */
  level: number;
  /** In an hour. */
  reward: EntityRecord[];
  /** The player stands there. */
  isOwn: boolean;
}

/** What a tier brings in. */
@RegisterClass('QualifyingIncomeItem')
export class QualifyingIncomeItem extends BaseItem<IncomeStep> {
  @field ground!: GameSprite;
  @field badge!: QualifyingTierBadge;
  @field tierTxt!: GameLabel;
  @field rewards!: RewardStrip;

  override onRefresh(): void {
    const { level, reward, isOwn } = this.data;
    this.ground.source = ResPath.commonPath(isOwn ? 'row_gold' : 'row');
    this.badge.level = level;
    this.tierTxt.string = QualifyingTierModel.getTierName(level);
    this.rewards.things = reward;
  }
}
