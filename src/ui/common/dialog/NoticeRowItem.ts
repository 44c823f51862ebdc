import { RegisterClass } from '../../../core/base/RegisterClass';
import type { RichText } from '../../../engine/components/RichText';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../list/BaseItem';

/** A paragraph of an agreement. */
@RegisterClass('NoticeRowItem')
export class NoticeRowItem extends BaseItem<{ text: string }> {
  @field item?: RichText;

  override onRefresh(): void {
    if (this.item) this.item.string = this.data.text;
  }
}
