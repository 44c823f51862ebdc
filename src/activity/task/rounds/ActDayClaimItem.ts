import { RegisterClass } from '../../../core/base/RegisterClass';
import { GoodsState } from '../../../data/GoodsState';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { toRecords } from '../../../ui/common/item/ItemGrid';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { ActRewardStateItem } from '../../view/ActRewardStateItem';

/** A day with its reward. */
@RegisterClass('ActDayClaimItem')
export class ActDayClaimItem extends ActRewardStateItem {
  @field gp_main!: Node;
  @field lb_day!: Label;
  @field prize!: ItemIcon;
  @field lb_name!: Label;
  @field img_got!: Node;
  /** Around what can be claimed. */
  @field img_open!: Node;

  override onRefresh(): void {
    super.onRefresh();
    const { id, rewards, status } = this.data;
    const isClaimed = status === GoodsState.RECEIVED;
    this.lb_day.string = `第\n${id}\n天`;
    this.prize.data = toRecords(rewards).at(-1);
    this.lb_name.string = this.prize.loader?.name ?? '';
    this.img_got.active = isClaimed;
    this.img_open.active = status === GoodsState.CANGET;
    NodeUtil.setGrey(this.gp_main, isClaimed);
  }
}
