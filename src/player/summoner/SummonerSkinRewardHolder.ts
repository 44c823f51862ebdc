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
  protected override gained({ code, uuid }: SummonerSkin): EntityValue | undefined {
    return code && uuid ? new EntityValue(EntityType.SummonerSkin, code, 1) : undefined;
  }

  protected override paid({ uuid, num }: UuidNum): EntityValue | undefined {
    const skin = SkinModule.Ins.getSkin(uuid);
    return skin && new EntityValue(EntityType.SummonerSkin, skin.code, num);
  }

  protected override add(skin: SummonerSkin): void {
    SkinModule.Ins.addSkinItem(skin);
  }

  protected override take(cost: UuidNum): void {
    SkinModule.Ins.removeSkinItem(cost);
  }
}
