import { RegisterClass } from '../core/base/RegisterClass';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import { type AttrRow, HeroAttrItemComponent } from '../ui/common/attr/HeroAttrItemComponent';

export interface GearAttrRow extends AttrRow {
  /** Of a skill. */
  desc?: string;
}

/** An attribute that a thing gives, or a skill with what it does. */
@RegisterClass('GearAttrItem')
export class GearAttrItem extends HeroAttrItemComponent {
  @field descLabel!: Label;

  override onRefresh(): void {
    super.onRefresh();
    const { desc = '' } = this.data as GearAttrRow;
    this.descLabel.string = desc;
    this.descLabel.node.active = desc !== '';
  }
}
