import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';

/** What the first victory in a level brings; ticked when the player has got it. */
@RegisterClass('MiniGameRewardCell')
export class MiniGameRewardCell extends BaseItem<{ entity: EntityRecord; isPass: boolean }> {
  @field icon!: ItemIcon;
  @field getPass!: Node;

  override onRefresh(): void {
    this.icon.data = this.data.entity;
    this.getPass.active = this.data.isPass;
  }
}
