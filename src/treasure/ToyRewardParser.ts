import { RegisterClass } from '../core/base/RegisterClass';
import { EntityType } from '../data/EntityType';
import { EntityHolder } from '../net/entity/EntityHolder';
import { EntityValue } from '../net/entity/EntityValue';
import { RewardDecorator } from '../net/entity/RewardParser';
import type { UuidNum } from '../net/records/SEntity';
import type { ToyRecord } from '../net/records/ToyRecord';
import { ToyModule } from './ToyModule';

@RewardDecorator(EntityType.Toy)
@RegisterClass('ToyRewardParser')
export class ToyRewardParser extends EntityHolder<ToyRecord, UuidNum> {
  override parseReward(toy: ToyRecord): EntityValue | undefined {
    if (!toy.code || !toy.num) return undefined;
    this.rewardEntry = toy;
    return (this.entity = new EntityValue(EntityType.Toy, toy.code, toy.num));
  }

  override parseCost(cost: UuidNum): EntityValue | undefined {
    this.costEntry = cost;
    const toy = ToyModule.Ins.getToy(cost.uuid);
    return (this.entity = toy && new EntityValue(EntityType.Toy, toy.code, cost.num));
  }

  override applyAll(): void {
    if (this.rewardEntry) ToyModule.Ins.addToy(this.rewardEntry);
  }

  override applyCost(): void {
    if (!this.costEntry) return;
    const { uuid, num } = this.costEntry;
    ToyModule.Ins.addToy({ uuid, num: -num });
  }
}
