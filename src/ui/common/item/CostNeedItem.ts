import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { RichText } from '../../../engine/components/RichText';
import { field } from '../../../engine/fields';
import type { Cost } from '../button/ColorCostBtn';
import type { ItemIcon } from './ItemIcon';
import { needMarkup } from './needMarkup';

const COLORS = ['#86FEEC', '#FF5C73'] as const;

/** What something costs, and what the player has of it. */
@RegisterClass('CostNeedItem')
export class CostNeedItem extends BaseComponent {
  @field icon!: ItemIcon;
  @field costTxt!: RichText;

  set data(data: { cost: Cost } | undefined) {
    if (!data) return;
    const { cost } = data;
    this.icon.touchEnabled = true;
    this.icon.showNum = false;
    this.icon.data = cost;
    this.costTxt.string = needMarkup(this.icon.loader?.hasNum ?? 0, cost.num ?? 0, { showHave: true }, COLORS);
  }

  setData(data: { cost: Cost } | undefined): void {
    this.data = data;
  }
}
