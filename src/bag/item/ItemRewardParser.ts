import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { RewardDecorator } from '../../net/entity/RewardParser';
import type { SEntity } from '../../net/records/SEntity';
import { BagModule } from '../BagModule';

@RewardDecorator(EntityType.Item)
@RegisterClass('ItemRewardParser')
export class ItemRewardParser extends EntityHolder {
  protected override add(item: SEntity): void {
    BagModule.Ins.addItem(item);
  }

  protected override take(item: SEntity): void {
    BagModule.Ins.removeItem(item);
  }
}
