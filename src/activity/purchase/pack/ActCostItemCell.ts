import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import type { CostItemIcon } from '../../../ui/common/cost/CostItemIcon';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';

export interface CostItem {
  /** With the amount that the player has. */
  info: EntityRecord;
  /** What one costs. */
  costEntity?: EntityRecord;
  picked: boolean;
}

/** Something that the player has, or else can pay for. `costItemCell` makes the nodes. */
@RegisterClass('ActCostItemCell')
export class ActCostItemCell extends BaseItem<CostItem> {
  @field icon!: ItemIcon;
  @field costWidget!: CostItemIcon;
  @field chosen!: Node;

  override onLoad(): void {
    super.onLoad();
    this.costWidget.enabled = false; // a tap is for the cell
  }

  override onRefresh(): void {
    const { info, costEntity, picked } = this.data;
    this.icon.data = info;
    this.costWidget.data = costEntity;
    this.costWidget.node.active = !info.num && costEntity !== undefined;
    this.chosen.active = picked;
  }
}
