import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { IncomeRise } from './incomeRises';

/** One thing of the income: what an hour has brought so far, and what it brings now. */
@RegisterClass('QualifyingIncomeCompareItem')
export class QualifyingIncomeCompareItem extends BaseItem<IncomeRise> {
  @field icon!: GameSprite;
  @field before!: GameLabel;
  @field after!: GameLabel;

  override onRefresh(): void {
    const { icon, before, after } = this.data;
    this.icon.source = icon;
    this.before.string = `${before}/小时`;
    this.after.string = `${after}/小时`;
  }
}
