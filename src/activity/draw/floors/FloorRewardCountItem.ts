import { RegisterClass } from '../../../core/base/RegisterClass';
import { QualityColor } from '../../../data/Quality';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { ItemEntity } from '../../../net/entity/ItemEntity';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';

export interface RewardCount {
  entity: ItemEntity;
  /** Found on this floor, and hidden there altogether. */
  getNum: number;
  allNum: number;
}

/** A reward of the floor, and how many of it have been found. */
@RegisterClass('FloorRewardCountItem')
export class FloorRewardCountItem extends BaseItem<RewardCount> {
  @field icon!: ItemIcon;
  @field itemName!: Label;
  @field count!: Label;

  override onRefresh(): void {
    const { entity, getNum, allNum } = this.data;
    this.icon.loader = entity;
    this.itemName.string = entity.name;
    this.itemName.node.color = Color.fromHex(QualityColor[entity.quality] ?? '#ffffff');
    this.count.string = `${getNum}/${allNum}`;
    this.count.node.color = Color.fromHex(getNum >= allNum ? '#ff666c' : '#84e1ff');
  }
}
