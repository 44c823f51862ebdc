import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { PackRow } from './gifting';

interface PackCell {
  pack: PackRow;
  selected: boolean;
}

const SMALL = 0.8;

/** A pack on offer; the chosen one is larger. */
@RegisterClass('ActGiftingPackItem')
export class ActGiftingPackItem extends BaseItem<PackCell> {
  @field packIcon!: ItemIcon;
  @field discountBg!: Node;
  @field discount!: Label;
  @field img_get!: Node;
  @field rareEffect!: Node;
  private shown = 0;
  private isSelected = false;

  override get selected(): boolean {
    return this.isSelected;
  }

  override set selected(selected: boolean) {
    this.isSelected = selected;
    const scale = selected ? 1 : SMALL;
    stopTweens(this.node);
    if (this.node.scaleX) tween(this.node).to(0.1, { scale }).start();
    else tween(this.node).delay(0.1).to(0.25, { scale }, { easing: 'backOut' }).start();
  }

  /** Another thing than before comes in anew. */
  override onRefresh(): void {
    const { id, rewardItem, limitNum, discount, quality } = this.data.pack;
    const [kind = 0, code = 0] = rewardItem[0] ?? [];
    this.packIcon.data = { kind, code };
    this.discountBg.active = discount < 10;
    this.discount.string = `${discount}折`;
    this.rareEffect.active = quality > 0;
    this.img_get.active = limitNum <= 0;
    NodeUtil.setGrey(this.packIcon.node, limitNum <= 0);
    if (this.shown !== id) this.node.setScale(0);
    this.shown = id;
  }
}
