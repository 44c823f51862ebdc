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
  /** Of an attribute's name. A skill's name has the line to itself. */
  private nameWidth = 0;

  override onRefresh(): void {
    super.onRefresh();
    const { desc = '' } = this.data as GearAttrRow;
    const name = this.nameLabel!.node;
    this.nameWidth ||= name.width;
    name.width = desc ? this.node.width / 2 - name.x : this.nameWidth;
    this.descLabel.string = desc;
    this.descLabel.node.active = desc !== '';
  }
}
