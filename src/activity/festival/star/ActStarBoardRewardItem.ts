import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';

/** A thing that a reset gives back, or an empty place. */
@RegisterClass('ActStarBoardRewardItem')
export class ActStarBoardRewardItem extends BaseItem<{ goods?: EntityRecord }> {
  @field icon!: ItemIcon;
  @field empty!: Node;

  override onRefresh(): void {
    const { goods } = this.data;
    this.icon.node.active = goods !== undefined;
    this.icon.data = goods;
    this.empty.active = !goods;
  }
}
