import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import type { IconStyle } from '../../data/IconStyle';
import { Quality } from '../../data/Quality';
import type { EntityRow } from '../../net/entity/entityRow';
import type { ItemDisplayConfig } from '../../net/entity/ItemDisplayConfig';
import { ItemEntity } from '../../net/entity/ItemEntity';
import { UIMgr } from '../../ui/view/UIMgr';
import { EssenceGearModule } from './EssenceGearModule';

const jar = { name: '封魂罐', icon: 'item/sealed_jar_purple', quality: Quality.Purple };

/** The jar of one of the player's heroes, whose uuid it has, as one of the things that the hero wears. */
@RegisterClass('SoulJarEntity')
export class SoulJarEntity extends ItemEntity {
  static of(heroUuid: string): SoulJarEntity {
    const entity = new SoulJarEntity();
    entity.init({ kind: 0, code: 0, uuid: heroUuid });
    return entity;
  }

  override get config(): EntityRow {
    return jar;
  }

  override showTip(): void {
    UIMgr.Ins.open('EssenceGearPopup', ViewLayerType.Window, { heroUuid: this.uuid });
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    config.level = EssenceGearModule.Ins.getHeroGear(this.uuid).level;
    return config;
  }
}
