import { RegisterClass } from '../core/base/RegisterClass';
import { EntityType } from '../data/EntityType';
import { EntityHolder } from '../net/entity/EntityHolder';
import { EntityValue } from '../net/entity/EntityValue';
import { RewardDecorator } from '../net/entity/RewardParser';
import type { Equip } from '../net/records/Equip';
import { EquipModule } from './EquipModule';

@RewardDecorator(EntityType.Equip)
@RegisterClass('EquipRewardParser')
export class EquipRewardParser extends EntityHolder<Equip, string> {
  override parseReward(equip: Equip): EntityValue {
    this.rewardEntry = equip;
    return (this.entity = new EntityValue(EntityType.Equip, equip.code, 1));
  }

  /** Pieces are paid by their uuids. */
  override parseCost(uuid: string): EntityValue | undefined {
    this.costEntry = uuid;
    const equip = EquipModule.Ins.getEquip(uuid);
    return (this.entity = equip && new EntityValue(EntityType.Equip, equip.code, 1));
  }

  override applyAll(): void {
    if (this.rewardEntry) EquipModule.Ins.putEquip(this.rewardEntry);
  }

  override applyCost(): void {
    if (this.costEntry) EquipModule.Ins.removeEquip(this.costEntry);
  }
}
