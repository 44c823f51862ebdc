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
  protected override gained({ code, num }: ToyRecord): EntityValue | undefined {
    return code && num ? new EntityValue(EntityType.Toy, code, num) : undefined;
  }

  protected override paid({ uuid, num }: UuidNum): EntityValue | undefined {
    const toy = ToyModule.Ins.getToy(uuid);
    return toy && new EntityValue(EntityType.Toy, toy.code, num);
  }

  protected override add(toy: ToyRecord): void {
    ToyModule.Ins.addToy(toy);
  }

  protected override take({ uuid, num }: UuidNum): void {
    ToyModule.Ins.addToy({ uuid, num: -num });
  }
}
