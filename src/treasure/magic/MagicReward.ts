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
  protected override gained(weapon: Magical): EntityValue {
    return new EntityValue(EntityType.Magic, weapon.code, numOf(weapon));
  }

  protected override paid(cost: UuidNum): EntityValue | undefined {
    const weapon = MagicModule.Ins.getWeapon(cost.uuid);
    return weapon && new EntityValue(EntityType.Magic, weapon.code, numOf(cost));
  }

  protected override add(weapon: Magical): void {
    MagicModule.Ins.addWeapon(weapon);
  }

  protected override take(cost: UuidNum): void {
    MagicModule.Ins.takeWeapons(cost);
  }
}
