import { RegisterClass } from '../../../../core/base/RegisterClass';
import type { Label } from '../../../../engine/components/Label';
import { field } from '../../../../engine/fields';
import { BaseItem } from '../../../list/BaseItem';

/** A list cell that shows the first element of its data. */
@RegisterClass('TextListItem')
export class TextListItem extends BaseItem<readonly (string | number)[]> {
  @field label!: Label;

  override onRefresh(): void {
    this.label.string = String(this.data[0] ?? '');
  }
}
