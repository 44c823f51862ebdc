import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';

/** One thing that a battle brought. */
@RegisterClass('ResultRewardCell')
export class ResultRewardCell extends BaseItem<ItemEntity> {
  @field item!: ItemIcon;

  override onRefresh(): void {
    this.item.loader = this.data;
  }
}
