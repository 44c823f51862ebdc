import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { IntimacyGift } from './intimacy';

interface ShownGift {
  gift: IntimacyGift;
  isSelected: boolean;
  /** Nothing pleases her more. */
  isSpecial: boolean;
  onPick(): void;
}

@RegisterClass('ActIntimacyGiftItem')
export class ActIntimacyGiftItem extends BaseItem<ShownGift> {
  @field icon!: ItemIcon;
  @field frame!: Node;
  @field special!: Node;

  override onRefresh(): void {
    const { gift, isSelected, isSpecial } = this.data;
    const [[kind, code]] = gift;
    this.icon.data = { kind, code, num: EntityFactory.Ins.createByType(kind, code)?.hasNum ?? 0 };
    this.frame.active = isSelected;
    this.special.active = isSpecial;
  }

  override onTouch(): void {
    this.data.onPick();
  }
}
