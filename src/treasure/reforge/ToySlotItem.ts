import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { ToyAttrEntry } from '../../net/records/ToyRecord';
import { BaseItem } from '../../ui/list/BaseItem';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { type ShownAttr, shownAttr } from '../randomAttr';

export interface ToySlot {
  attr?: ToyAttrEntry;
  /** In place of the attribute. */
  note?: string;
}

/** A place for a random attribute, in a list of all that a treasure may have. */
export abstract class ToySlotItem<Slot extends ToySlot> extends BaseItem<Slot> {
  @field nameLabel!: Label;
  @field valueLabel!: Label;
  @field ceilingLabel?: Label;
  @field noteLabel!: Label;
  @field shine?: SpinePlayer;

  override onRefresh(): void {
    const { attr, note = '无属性' } = this.data;
    const shown = attr && shownAttr(attr);
    const color = Color.fromHex(shown?.color ?? '');
    for (const label of [this.nameLabel, this.valueLabel, this.ceilingLabel]) {
      if (label) Object.assign(label.node, { active: shown !== undefined, color });
    }
    this.noteLabel.string = shown ? '' : note;
    if (!shown) return;
    this.nameLabel.string = shown.name;
    if (this.ceilingLabel) this.ceilingLabel.string = `（${shown.ceiling}）`;
    this.showValue(shown);
  }

  protected showValue({ value }: ShownAttr): void {
    this.valueLabel.string = `+${value}`;
  }

  /** The attribute has just changed. */
  flash(): void {
    if (!this.shine) return;
    this.shine.node.active = true;
    this.shine.playOnce('idle', () => this.rest());
  }

  private rest(): void {
    if (!this.shine) return;
    this.shine.setCompletionListener(undefined);
    this.shine.node.active = false;
  }

  override onDisable(): void {
    super.onDisable();
    this.rest();
  }
}
