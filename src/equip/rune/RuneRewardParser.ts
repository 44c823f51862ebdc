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
  override parseReward(rune: Rune): EntityValue | undefined {
    if (!rune.code || !rune.num) return undefined;
    this.rewardEntry = rune;
    return (this.entity = new EntityValue(EntityType.Rune, rune.code, rune.num));
  }

  override parseCost(cost: UuidNum): EntityValue | undefined {
    this.costEntry = cost;
    const rune = RuneModule.Ins.getRune(cost.uuid);
    return (this.entity = rune && new EntityValue(EntityType.Rune, rune.code, cost.num));
  }

  override applyAll(): void {
    if (this.rewardEntry) RuneModule.Ins.addRune(this.rewardEntry);
  }

  override applyCost(): void {
    if (!this.costEntry) return;
    const { uuid, num } = this.costEntry;
    RuneModule.Ins.addRune({ uuid, num: -num });
  }
}
