import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { BtnColor } from '../../data/BtnColor';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { Rune } from '../../net/records/Rune';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { RuneRowItem } from './RuneRowItem';

export interface RuneChoice {
  runeData: Rune;
  /** How many there are to choose from. */
  num: number;
  /** The hero wears this very one there. */
  isWorn: boolean;
  /** The hero wears something in that slot. */
  have: boolean;
  /** Puts it on, or takes it off. */
  use(): void;
}

/** A rune that a hero wears in a slot, or could. */
@RegisterClass('RuneShowItem')
export class RuneShowItem extends RuneRowItem<RuneChoice> {
  @field numLabel!: Label;
  @field useBtn!: ColorBtn;
  /** Tells which one the hero wears. */
  @field wornMark!: Node;

  override onRefresh(): void {
    const { runeData, num, isWorn, have } = this.data;
    this.showRune(runeData);
    this.wornMark.active = isWorn;
    this.numLabel.string = isWorn ? '' : NumFormat.formatNum(num, '拥有：');
    this.useBtn.color = isWorn ? BtnColor.YELLOW : BtnColor.GREEN;
    if (isWorn) this.useBtn.string = '拆 卸';
    else this.useBtn.string = have ? '替 换' : '穿 戴';
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.useBtn, TouchEventType.Click, () => this.data.use());
  }
}
