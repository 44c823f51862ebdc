import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { RichText } from '../../../engine/components/RichText';
import { field } from '../../../engine/fields';
import type { Cost } from '../button/ColorCostBtn';
import type { ItemIcon } from './ItemIcon';
import { needMarkup } from './needMarkup';

interface Need {
  cost: Cost;
  /** Counts as held too; below 0 it can't be spent. */
  extraHave?: number;
}

const COLORS = ['#86FEEC', '#FF5C73'] as const;

/** What something costs, and what the player has of it. */
@RegisterClass('CostNeedItem')
export class CostNeedItem extends BaseComponent {
  @field icon!: ItemIcon;
  @field costTxt!: RichText;

  set data(data: Need | undefined) {
    if (!data) return;
    const { cost, extraHave = 0 } = data;
    this.icon.touchEnabled = true;
    this.icon.showNum = false;
    this.icon.data = cost;
    const have = (this.icon.loader?.hasNum ?? 0) + extraHave;
    this.costTxt.string = needMarkup(have, cost.num ?? 0, { showHave: true }, COLORS);
  }

  setData(data: Need | undefined): void {
    this.data = data;
  }
}
