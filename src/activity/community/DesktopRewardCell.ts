import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';

export interface DesktopReward {
  entity: EntityRecord;
  claimed: boolean;
  claimable: boolean;
  btnFun(reward: DesktopReward): void;
}

/** A tap claims the reward, or tells what it is. */
@RegisterClass('DesktopRewardCell')
export class DesktopRewardCell extends BaseItem<DesktopReward> {
  @field icon!: ItemIcon;
  @field getNode!: Node;
  @field glow!: Node;

  override onRefresh(): void {
    const { entity, claimed, claimable } = this.data;
    this.icon.data = entity;
    this.getNode.active = claimed;
    this.glow.active = claimable;
  }

  override onTouch(): void {
    const { width, height } = this.node;
    if (this.data.claimable) this.data.btnFun(this.data);
    else this.icon.loader?.showTip(this.icon.clickType, { ...this.icon.node.toWorld(), width, height });
  }
}
