import { noteLine } from '../../../bag/convert/attrLines';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BtnColor } from '../../../data/BtnColor';
import { EntityType } from '../../../data/EntityType';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { RuneRowItem } from '../../../equip/rune/RuneRowItem';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { Rune } from '../../../net/records/Rune';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';

export interface RuneOffer {
  kind: EntityType.Rune | EntityType.Item;
  /** One of the player's, or any that there is. */
  thing: Rune | { code: number };
  /** How many there are, or who wears it. */
  note: string;
  /** On the button. */
  caption: string;
  /** It can't be chosen, or has been. */
  isGrey: boolean;
  isWorn?: boolean;
  /** The player will choose an attribute for it. */
  hasCustomAttr?: boolean;
  use(): void;
}

/** A rune or a blueprint for the window of a rune activity. */
@RegisterClass('ActRuneChooseItem')
export class ActRuneChooseItem extends RuneRowItem<RuneOffer> {
  @field numLabel!: Label;
  @field useBtn!: ColorBtn;
  @field wornMark!: Node;
  @field customMark!: Node;

  override onRefresh(): void {
    const { kind, thing, note, caption, isGrey, isWorn = false, hasCustomAttr = false } = this.data;
    if (kind === EntityType.Rune) this.showRune(thing);
    else this.showGear(kind, thing, [noteLine(EntityFactory.Ins.createByType(kind, thing.code)!.description, '')]);
    this.numLabel.string = note;
    this.useBtn.string = caption;
    this.useBtn.color = isGrey ? BtnColor.GRAY : BtnColor.YELLOW;
    this.wornMark.active = isWorn;
    this.customMark.active = hasCustomAttr;
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.useBtn, TouchEventType.Click, () => this.data.use());
  }
}
