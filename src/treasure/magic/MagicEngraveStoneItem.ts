import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { NodeUtil } from '../../ui/widgets/NodeUtil';

export interface EngraveStone {
  code: number;
  /** That the player has. */
  num: number;
  selected: boolean;
}

/** An item that gives a weapon a trait. */
@RegisterClass('MagicEngraveStoneItem')
export class MagicEngraveStoneItem extends BaseItem<EngraveStone> {
  @field icon!: ItemIcon;
  @field chosen!: Node;

  override onRefresh(): void {
    const { code, num, selected } = this.data;
    this.icon.data = { kind: EntityType.Item, code, num };
    this.chosen.active = selected;
    NodeUtil.setGrey(this.icon.node, !num);
  }
}
