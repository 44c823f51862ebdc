import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { IconClickType } from '../../net/entity/IconClickType';
import type { Magical } from '../../net/records/Magical';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { type LongPressButton, LongPressEventType } from '../../ui/widgets/LongPressButton';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { numOf } from './MagicStore';

export interface LevelMaterial {
  magicInfo: Magical;
  /** So many of the stack are to be used up. */
  chosen: number;
  /** It can't be used up. */
  locked: boolean;
  /** One more, or one less. */
  onChoose(weapon: Magical, delta: 1 | -1): void;
}

/** A weapon that feeds another one: a tap adds one of it, and who holds the finger there sees its details. */
@RegisterClass('MagicMaterialItem')
export class MagicMaterialItem extends BaseItem<LevelMaterial> {
  @field icon!: ItemIcon;
  @field countLabel!: Label;
  @field minusBtn!: ColorBtn;
  @field lockImg!: Node;
  @field button!: ScaleButton;
  @field holder!: LongPressButton;

  override onRefresh(): void {
    const { magicInfo, chosen, locked } = this.data;
    const { code, uuid } = magicInfo;
    this.icon.data = { kind: EntityType.Magic, code, uuid, originData: magicInfo };
    this.countLabel.string = locked ? '' : `${chosen}/${numOf(magicInfo)}`;
    this.minusBtn.node.active = chosen > 0;
    this.lockImg.active = locked;
    NodeUtil.setGrey(this.icon.node, locked);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, () => {
      if (!this.holder.isLong) this.data.onChoose(this.data.magicInfo, 1);
    });
    this.listen(this.minusBtn, TouchEventType.Click, () => this.data.onChoose(this.data.magicInfo, -1));
    this.listen(this.holder, LongPressEventType.LongPress, this.showDetails);
  }

  private showDetails(): void {
    const { x, y } = this.node.toWorld();
    const { width, height } = this.node;
    this.icon.loader?.showTip(IconClickType.NoOperate, { x, y, width, height });
  }
}
