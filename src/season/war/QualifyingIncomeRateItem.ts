import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';

/** What comes in within an hour, of one thing. */
@RegisterClass('QualifyingIncomeRateItem')
export class QualifyingIncomeRateItem extends BaseItem<{ icon: string; tips: string }> {
  @field icon!: GameSprite;
  @field rate!: GameLabel;

  override onRefresh(): void {
    this.icon.source = this.data.icon;
    this.rate.string = this.data.tips;
  }
}
