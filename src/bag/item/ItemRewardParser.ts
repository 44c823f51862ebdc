import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { RewardDecorator } from '../../net/entity/RewardParser';
import { BagModule } from '../BagModule';

@RewardDecorator(EntityType.Item)
@RegisterClass('ItemRewardParser')
export class ItemRewardParser extends EntityHolder {
  override applyAll(): void {
    if (this.rewardEntry) BagModule.Ins.addItem(this.rewardEntry);
  }

  override applyCost(): void {
    if (this.costEntry) BagModule.Ins.removeItem(this.costEntry);
  }
}
