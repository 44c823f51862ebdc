import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { EntityValue } from '../../net/entity/EntityValue';
import { RewardDecorator } from '../../net/entity/RewardParser';
import type { Magical } from '../../net/records/Magical';
import type { UuidNum } from '../../net/records/SEntity';
import { MagicModule } from './MagicModule';
import { numOf } from './MagicStore';

@RewardDecorator(EntityType.Magic)
@RegisterClass('MagicReward')
export class MagicReward extends EntityHolder<Magical, UuidNum> {
  override parseReward(weapon: Magical): EntityValue {
    this.rewardEntry = weapon;
    return (this.entity = new EntityValue(EntityType.Magic, weapon.code, numOf(weapon)));
  }

  override parseCost(cost: UuidNum): EntityValue | undefined {
    this.costEntry = cost;
    const weapon = MagicModule.Ins.getWeapon(cost.uuid);
    return (this.entity = weapon && new EntityValue(EntityType.Magic, weapon.code, numOf(cost)));
  }

  override applyAll(): void {
    if (this.rewardEntry) MagicModule.Ins.addWeapon(this.rewardEntry);
  }

  override applyCost(): void {
    if (this.costEntry) MagicModule.Ins.takeWeapons(this.costEntry);
  }
}
