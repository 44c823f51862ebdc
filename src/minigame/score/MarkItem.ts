import type { Thing } from '../../bag/item/ItemTable';
import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';

interface Mark {
  mark: number;
  reward: Thing;
  isReached: boolean;
}

@RegisterClass('MarkItem')
export class MarkItem extends BaseItem<Mark> {
  @field icon!: ItemIcon;
  @field tick!: Node;
  @field mark!: Label;

  override onRefresh(): void {
    const { reward, mark, isReached } = this.data;
    const [kind, code, num] = reward;
    this.icon.data = { kind, code, num };
    this.tick.active = isReached;
    this.mark.string = String(mark);
  }
}
