import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { type ToySlot, ToySlotItem } from './ToySlotItem';

export interface LockSlot extends ToySlot {
  isOpen: boolean;
  isLocked: boolean;
  onLock(): void;
}

/** An attribute that the player can keep from being reforged. */
@RegisterClass('ToyLockAttrItem')
export class ToyLockAttrItem extends ToySlotItem<LockSlot> {
  @field lockBtn!: ScaleButton;
  @field lockSprite!: GameSprite;
  @field lockLabel!: Label;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.lockBtn, TouchEventType.Click, () => this.data.onLock());
  }

  override onRefresh(): void {
    super.onRefresh();
    const { isOpen, isLocked } = this.data;
    this.lockSprite.source = ResPath.commonPath(isLocked ? 'switch_on' : 'switch_off');
    this.lockLabel.string = isOpen ? '锁定' : '未开启';
    NodeUtil.setGrey(this.node, !isOpen);
  }
}
