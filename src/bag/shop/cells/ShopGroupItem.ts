import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';

/** Several goods as one element of a list. */
@RegisterClass('ShopGroupItem')
export class ShopGroupItem extends BaseItem<{ items: readonly object[] }> {
  @field list!: LayoutListView;

  override onRefresh(): void {
    this.list.items = this.data.items;
  }
}
