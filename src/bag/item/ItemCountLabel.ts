import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import { BagEntry } from '../BagEntry';

/** Name, amount and description of a thing. Every part is optional. */
@RegisterClass('ItemCountLabel')
export class ItemCountLabel extends BaseComponent {
  @field nameLabel?: Label;
  @field num?: Label;
  @field descLabel?: Label;
  /** The item expires. */
  @field lb_tips?: Node;

  set data(record: EntityRecord) {
    const entity = EntityFactory.Ins.createByType(record.kind, record.code);
    if (this.nameLabel) this.nameLabel.string = entity?.name ?? '';
    if (this.num) this.num.string = `数量: ${record.num ?? 0}`;
    if (this.descLabel) this.descLabel.string = entity?.description ?? '';
    if (this.lb_tips) this.lb_tips.active = record instanceof BagEntry && record.expireAt > 0;
  }
}
