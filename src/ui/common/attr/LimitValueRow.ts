import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../list/BaseItem';

interface LimitValue {
  name: string;
  value: number | string;
  suffix?: number | string;
}

/** What rises, by how much, and a note behind it: "攻击上限 +120 （满）". */
@RegisterClass('LimitValueRow')
export class LimitValueRow extends BaseItem<LimitValue> {
  @field nameLabel!: Label;
  @field valueLabel!: Label;
  @field suffixLabel!: Label;

  setData(row: LimitValue | undefined): void {
    this.data = row;
  }

  override onRefresh(): void {
    const { name, value, suffix = '' } = this.data;
    this.nameLabel.string = name;
    this.valueLabel.string = `+${value}`;
    this.suffixLabel.string = String(suffix);
  }
}
