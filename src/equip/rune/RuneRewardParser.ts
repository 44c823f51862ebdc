import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { EntityValue } from '../../net/entity/EntityValue';
import { RewardDecorator } from '../../net/entity/RewardParser';
import type { Rune } from '../../net/records/Rune';
import type { UuidNum } from '../../net/records/SEntity';
import { RuneModule } from './RuneModule';

@RewardDecorator(EntityType.Rune)
@RegisterClass('RuneRewardParser')
export class RuneRewardParser extends EntityHolder<Rune, UuidNum> {
  protected override gained({ code, num }: Rune): EntityValue | undefined {
    return code && num ? new EntityValue(EntityType.Rune, code, num) : undefined;
  }

  protected override paid({ uuid, num }: UuidNum): EntityValue | undefined {
    const rune = RuneModule.Ins.getRune(uuid);
    return rune && new EntityValue(EntityType.Rune, rune.code, num);
  }

  protected override add(rune: Rune): void {
    RuneModule.Ins.addRune(rune);
  }

  protected override take({ uuid, num }: UuidNum): void {
    RuneModule.Ins.addRune({ uuid, num: -num });
  }
}
