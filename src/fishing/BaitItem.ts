import { RegisterClass } from '../core/base/RegisterClass';
import { TouchEventType } from '../core/events/TouchEventType';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import type { Node } from '../engine/Node';
import type { ItemEntity } from '../net/entity/ItemEntity';
import type { ItemIcon } from '../ui/common/item/ItemIcon';
import { BaseItem } from '../ui/list/BaseItem';
import type { ScaleButton } from '../ui/widgets/ScaleButton';

export interface BaitRow {
  loader: ItemEntity;
  /** It never runs out. */
  isFree: boolean;
  /** Absent for the one in use. */
  cb?: (code: number) => void;
}

@RegisterClass('BaitItem')
export class BaitItem extends BaseItem<BaitRow> {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  @field descLabel!: Label;
  /** "无限" */
  @field freeSign!: Node;
  @field chooseBtn?: ScaleButton;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.chooseBtn, TouchEventType.Click, () => this.data.cb?.(this.data.loader.code));
  }

  override onRefresh(): void {
    const { loader, isFree } = this.data;
    this.icon.showNum = !isFree;
    this.icon.loader = loader;
    this.nameLabel.string = loader.name;
    this.descLabel.string = loader.description;
    this.freeSign.active = isFree;
  }
}
