/*
 * Connects rewards and costs of spirits with FishingModule. A gain arrives as a whole record and a
 * payment as a uuid; both are expressed as one piece of the spirit's code.
 */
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
  protected override gained({ code }: Fish): EntityValue | undefined {
    if (SpiritTable.get(code)) return new EntityValue(EntityType.Fish, code, 1);
    Logger.error(`The unknown spirit ${code} was gained`);
    return undefined;
  }

  /** Spirits are paid by their uuids. */
  protected override paid(uuid: string): EntityValue | undefined {
    // The code is known only while the player still has the spirit, so this must run before
    // `take`. For a uuid that is not found the result is undefined.
    const spirit = FishingModule.Ins.getFish(uuid);
    return spirit && new EntityValue(EntityType.Fish, spirit.code, 1);
  }

  protected override add(spirit: Fish): void {
    FishingModule.Ins.addFish(spirit);
  }

  protected override take(uuid: string): void {
    FishingModule.Ins.removeFish(uuid);
  }
}
