import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { ToyRecord } from '../../net/records/ToyRecord';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { NodeUtil } from '../../ui/widgets/NodeUtil';

export interface ExchangeChoice {
  toyInfo: ToyRecord;
  /** There is nothing to exchange with it. */
  isGrey: boolean;
}

@RegisterClass('ToyExchangePickItem')
export class ToyExchangePickItem extends BaseItem<ExchangeChoice> {
  @field icon!: ItemIcon;
  @field levelLabel!: Label;

  override onRefresh(): void {
    const { toyInfo, isGrey } = this.data;
    const { code, uuid, level } = toyInfo;
    this.icon.data = { kind: EntityType.Toy, code, uuid, originData: toyInfo };
    this.levelLabel.string = level > 1 ? `+${level}` : '';
    NodeUtil.setGrey(this.icon.node, isGrey);
  }
}
