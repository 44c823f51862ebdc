import { BaseComponent } from '../core/base/BaseComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import { QualityName } from '../data/Quality';
import { Color } from '../engine/Color';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import { EntityConfigUtil } from '../net/entity/EntityConfigUtil';
import type { ItemEntity } from '../net/entity/ItemEntity';
import type { ItemIcon } from '../ui/common/item/ItemIcon';

/** The head of a window about something that heroes wear: how it looks, what it is called, how good it is and what is told of it. */
@RegisterClass('GearHead')
export class GearHead extends BaseComponent {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  @field qualityLabel!: Label;
  @field descLabel!: Label;

  set thing(entity: ItemEntity) {
    this.icon.loader = entity;
    this.nameLabel.string = entity.name;
    this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityColor(entity.quality));
    this.qualityLabel.string = `品质：${QualityName[entity.quality]?.gradeName ?? ''}`;
    this.descLabel.string = entity.description;
  }
}
