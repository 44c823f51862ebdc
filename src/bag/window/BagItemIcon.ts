import { RegisterClass } from '../../core/base/RegisterClass';
import { IconStyle } from '../../data/IconStyle';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { ItemIconParts } from '../../ui/common/item/ItemIconParts';
import type { BagMarks } from './BagTabPage';

interface BagCell extends BagMarks {
  info: ItemEntity;
  /** The player has chosen it. */
  isCurrent?: boolean;
}

/** Something that the player has, with its name, in a list to choose from. */
@RegisterClass('BagItemIcon')
export class BagItemIcon extends ItemIconParts {
  @field chosen?: Node;
  @field worn?: Node;
  @field red?: Node;
  index = 0;
  private _data?: BagCell;

  get data(): BagCell | undefined {
    return this._data;
  }

  set data(data: BagCell | undefined) {
    this._data = data;
    this.redraw();
  }

  override onEnable(): void {
    super.onEnable();
    this.redraw();
  }

  /** The node goes back to its pool. */
  recover(): void {
    this._data = undefined;
    this.index = 0;
    this.draw();
  }

  private redraw(): void {
    if (!this.isLive) return;
    const { info, isCurrent = false, isWorn = false, hasDot = false } = this._data ?? {};
    this.draw(info?.displayConfig(IconStyle.Plus));
    if (this.chosen) this.chosen.active = isCurrent;
    if (this.worn) this.worn.active = isWorn;
    if (this.red) this.red.active = hasDot;
  }
}
