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
  protected override gained({ code }: Equip): EntityValue {
    return new EntityValue(EntityType.Equip, code, 1);
  }

  /** Pieces are paid by their uuids. */
  protected override paid(uuid: string): EntityValue | undefined {
    const equip = EquipModule.Ins.getEquip(uuid);
    return equip && new EntityValue(EntityType.Equip, equip.code, 1);
  }

  protected override add(equip: Equip): void {
    EquipModule.Ins.putEquip(equip);
  }

  protected override take(uuid: string): void {
    EquipModule.Ins.removeEquip(uuid);
  }
}
