import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';

interface MarkedReward {
  rewardItem: EntityRecord;
  mark: string | number;
}

/** A reward with a note, such as the floor on which it waits. */
@RegisterClass('ActMarkRewardItem')
export class ActMarkRewardItem extends BaseItem<MarkedReward> {
  @field item!: ItemIcon;
  @field mark!: Label;

  override onRefresh(): void {
    this.item.data = this.data.rewardItem;
    this.mark.string = String(this.data.mark);
  }
}
