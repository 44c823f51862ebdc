import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';

export interface CaveDropData {
  thing: EntityRecord;
  /** It doesn't come each time. */
  isChance: boolean;
}

/** What a stage gives. */
@RegisterClass('CaveDropCell')
export class CaveDropCell extends BaseItem<CaveDropData> {
  @field icon!: ItemIcon;
  @field chanceMark!: Node;

  override onRefresh(): void {
    this.icon.data = this.data.thing;
    this.chanceMark.active = this.data.isChance;
  }
}
