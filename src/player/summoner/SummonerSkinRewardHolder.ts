import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { EntityValue } from '../../net/entity/EntityValue';
import { RewardDecorator } from '../../net/entity/RewardParser';
import type { UuidNum } from '../../net/records/SEntity';
import type { SummonerSkin } from '../../net/records/Summoner';
import { SkinModule } from './SkinModule';

@RewardDecorator(EntityType.SummonerSkin)
@RegisterClass('SummonerSkinRewardHolder')
export class SummonerSkinRewardHolder extends EntityHolder<SummonerSkin, UuidNum> {
  override parseReward(skin: SummonerSkin): EntityValue | undefined {
    if (!skin.code || !skin.uuid) return undefined;
    this.rewardEntry = skin;
    return (this.entity = new EntityValue(EntityType.SummonerSkin, skin.code, 1));
  }

  override parseCost(cost: UuidNum): EntityValue | undefined {
    this.costEntry = cost;
    const skin = SkinModule.Ins.getSkin(cost.uuid);
    return (this.entity = skin && new EntityValue(EntityType.SummonerSkin, skin.code, cost.num));
  }

  override applyAll(): void {
    if (this.rewardEntry) SkinModule.Ins.addSkinItem(this.rewardEntry);
  }

  override applyCost(): void {
    if (this.costEntry) SkinModule.Ins.removeSkinItem(this.costEntry);
  }
}
