import { RegisterClass } from '../../../core/base/RegisterClass';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';

/** A thing with its name, in the colour of its quality. */
@RegisterClass('ActRoundRewardItem')
export class ActRoundRewardItem extends BaseItem<EntityRecord> {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;

  override onRefresh(): void {
    this.icon.data = this.data;
    const thing = this.icon.loader;
    this.nameLabel.string = thing?.name ?? '';
    this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityColor(thing?.quality ?? 0));
  }
}
