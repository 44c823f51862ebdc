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
  protected override gained({ code }: HeroSkin): EntityValue | undefined {
    if (HeroSkinTable.get(code)) return new EntityValue(EntityType.HeroSkin, code, 1);
    Logger.error(`The unknown skin ${code} was gained`);
    return undefined;
  }

  protected override paid({ uuid }: UuidNum): EntityValue | undefined {
    const skin = HeroSkinModule.Ins.skinByUuid(uuid);
    return skin && new EntityValue(EntityType.HeroSkin, skin.code, 1);
  }

  protected override add(skin: HeroSkin): void {
    HeroSkinModule.Ins.addSkin(skin);
  }

  protected override take({ uuid }: UuidNum): void {
    HeroSkinModule.Ins.removeSkin(uuid);
  }
}
