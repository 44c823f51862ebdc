import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { EntityValue } from '../../net/entity/EntityValue';
import { RewardDecorator } from '../../net/entity/RewardParser';
import type { HeroSkin } from '../../net/records/Hero';
import type { UuidNum } from '../../net/records/SEntity';
import { HeroSkinModule } from './HeroSkinModule';
import { HeroSkinTable } from './HeroSkinTable';

@RewardDecorator(EntityType.HeroSkin)
@RegisterClass('HeroSkinRewardParser')
export class HeroSkinRewardParser extends EntityHolder<HeroSkin, UuidNum> {
  /** The server may be newer than our tables. */
  override parseReward(skin: HeroSkin): EntityValue | undefined {
    if (!HeroSkinTable.get(skin.code)) {
      Logger.error(`The unknown skin ${skin.code} was gained`);
      return undefined;
    }
    this.rewardEntry = skin;
    return (this.entity = new EntityValue(EntityType.HeroSkin, skin.code, 1));
  }

  override parseCost(cost: UuidNum): EntityValue | undefined {
    this.costEntry = cost;
    const skin = HeroSkinModule.Ins.skinByUuid(cost.uuid);
    return (this.entity = skin && new EntityValue(EntityType.HeroSkin, skin.code, 1));
  }

  override applyAll(): void {
    if (this.rewardEntry) HeroSkinModule.Ins.addSkin(this.rewardEntry);
  }

  override applyCost(): void {
    if (this.costEntry) HeroSkinModule.Ins.removeSkin(this.costEntry.uuid);
  }
}
