import { heroEntry } from '../../battle/formation/board/TeamPosItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { Hero } from '../../net/records/Hero';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

interface ReviveData {
  hero: Hero;
  isPicked: boolean;
  onPick(uuid: string): void;
}

/** A hero that has fallen, and whether the player wants it back. */
@RegisterClass('MineClearanceReviveItem')
export class MineClearanceReviveItem extends BaseItem<ReviveData> {
  @field icon!: ItemIcon;
  @field picked!: Node;

  override get requires() {
    return [ScaleButton];
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.getComponent(ScaleButton)!, TouchEventType.Click, () => this.data.onPick(this.data.hero.uuid));
  }

  override onRefresh(): void {
    this.icon.data = heroEntry(this.data.hero);
    this.picked.active = this.data.isPicked;
  }
}
