import { RegisterClass } from '../core/base/RegisterClass';
import { Logger } from '../core/log/Logger';
import { EntityType } from '../data/EntityType';
import { EntityHolder } from '../net/entity/EntityHolder';
import { EntityValue } from '../net/entity/EntityValue';
import { RewardDecorator } from '../net/entity/RewardParser';
import type { Fish } from '../net/records/Fish';
import { FishingModule } from './FishingModule';
import { SpiritTable } from './fishingTables';

@RewardDecorator(EntityType.Fish)
@RegisterClass('SpiritRewardHolder')
export class SpiritRewardHolder extends EntityHolder<Fish, string> {
  /** The server may be newer than our tables. */
  override parseReward(spirit: Fish): EntityValue | undefined {
    if (!SpiritTable.get(spirit.code)) {
      Logger.error(`The unknown spirit ${spirit.code} was gained`);
      return undefined;
    }
    this.rewardEntry = spirit;
    return (this.entity = new EntityValue(EntityType.Fish, spirit.code, 1));
  }

  /** Spirits are paid by their uuids. */
  override parseCost(uuid: string): EntityValue | undefined {
    this.costEntry = uuid;
    const spirit = FishingModule.Ins.getFish(uuid);
    return (this.entity = spirit && new EntityValue(EntityType.Fish, spirit.code, 1));
  }

  override applyAll(): void {
    if (this.rewardEntry) FishingModule.Ins.addFish(this.rewardEntry);
  }

  override applyCost(): void {
    if (this.costEntry) FishingModule.Ins.removeFish(this.costEntry);
  }
}
