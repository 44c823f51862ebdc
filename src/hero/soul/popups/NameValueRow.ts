import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';

/** A line with a name on the left and what belongs to it on the right. */
@RegisterClass('NameValueRow')
export class NameValueRow extends BaseItem<{ name: string; value: string }> {
  @field nameLabel!: Label;
  @field valueLabel!: Label;

  override onRefresh(): void {
    this.nameLabel.string = this.data.name;
    this.valueLabel.string = this.data.value;
  }
}
