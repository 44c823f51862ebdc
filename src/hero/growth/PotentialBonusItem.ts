import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { BaseItem } from '../../ui/list/BaseItem';

/** What a level of the potential gives: "攻击+3%". */
@RegisterClass('PotentialBonusItem')
export class PotentialBonusItem extends BaseItem<readonly [id: number, value: number]> {
  @field label!: Label;

  setData(bonus: readonly [id: number, value: number] | undefined): void {
    this.data = bonus;
  }

  override onRefresh(): void {
    const [id, value] = this.data;
    this.label.string = `${EntityConfigUtil.attrName(id)}+${EntityConfigUtil.attrText(id, value)}`;
  }
}
