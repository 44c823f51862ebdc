import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { type CastThing, entityOf } from './castThing';

export interface PickData {
  thing: CastThing;
  /** Somebody wears it, so it can't be taken. */
  isWorn?: boolean;
  isChosen?: boolean;
}

/** A treasure or divine weapon to choose. */
@RegisterClass('ToyPickItem')
export class ToyPickItem extends BaseItem<PickData> {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  @field wornMark!: Node;
  @field check!: Node;

  override onRefresh(): void {
    const { thing, isWorn = false, isChosen = false } = this.data;
    const entity = entityOf(thing);
    this.icon.loader = entity;
    this.nameLabel.string = entity.name;
    this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityColor(entity.quality));
    this.wornMark.active = isWorn;
    this.check.active = isChosen;
    NodeUtil.setGrey(this.icon.node, isWorn || isChosen);
  }
}
