import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { GoodsState } from '../../../data/GoodsState';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { IconClickType } from '../../../net/entity/IconClickType';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';

export interface DayReward {
  thing: Thing;
  /** Of the day. */
  status: GoodsState;
  /** All rewards of the day. */
  claim(): void;
}

/** One reward of a day. A tap claims the day, or tells what the reward is. */
@RegisterClass('ActDayRewardItem')
export class ActDayRewardItem extends BaseItem<DayReward> {
  @field icon!: ItemIcon;
  @field glow!: Node;
  @field gotMark!: Node;

  override onRefresh(): void {
    const { thing, status } = this.data;
    const [kind, code, num] = thing;
    const isClaimed = status === GoodsState.RECEIVED;
    this.icon.data = { kind, code, num };
    this.glow.active = status === GoodsState.CANGET;
    this.gotMark.active = isClaimed;
    NodeUtil.setGrey(this.icon.node, isClaimed);
  }

  override onTouch(): void {
    const { width, height } = this.node;
    if (this.data.status === GoodsState.CANGET) this.data.claim();
    else this.icon.loader?.showTip(IconClickType.Detial, { ...this.node.toWorld(), width, height });
  }
}
