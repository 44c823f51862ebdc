import { RegisterClass } from '../../../core/base/RegisterClass';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';

interface TierLabel {
  tierText: string;
  tierColor: string;
}

/** What the main gift costs from there on. */
@RegisterClass('ActDiscountTierItem')
export class ActDiscountTierItem extends BaseItem<TierLabel> {
  @field discountLabel!: Label;

  override onRefresh(): void {
    this.discountLabel.string = this.data.tierText;
    this.discountLabel.node.color = Color.fromHex(this.data.tierColor);
  }
}
