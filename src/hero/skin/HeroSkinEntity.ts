import { RegisterClass } from '../../core/base/RegisterClass';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import type { IconStyle } from '../../data/IconStyle';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import type { ItemDisplayConfig } from '../../net/entity/ItemDisplayConfig';
import { type EntityRecord, ItemEntity } from '../../net/entity/ItemEntity';
import type { HeroSkin } from '../../net/records/Hero';
import { type HeroModelRow, HeroModelTable } from '../HeroModelTable';
import { HeroSkinModule } from './HeroSkinModule';
import { type HeroSkinRow, HeroSkinTable } from './HeroSkinTable';

@EntityDecorator(EntityType.HeroSkin)
@RegisterClass('HeroSkinEntity')
export class HeroSkinEntity extends ItemEntity {
  /** Nothing for a skin that nobody has yet. */
  record?: HeroSkin;

  override init(record: EntityRecord): void {
    super.init(record);
    this.record = (record.originData as HeroSkin | undefined) ?? HeroSkinModule.Ins.skinByUuid(this.uuid);
  }

  override get config(): HeroSkinRow {
    return this.found(HeroSkinTable.get(this.code));
  }

  get modelRow(): HeroModelRow {
    return this.found(HeroModelTable.get(this.code));
  }

  override get name(): string {
    return this.modelRow.name;
  }

  override get icon(): string {
    return ResPath.iconPath(this.modelRow.portrait);
  }

  override showLack(): void {
    toast.show(`${this.name}不足`);
  }

  override showTip(): void {}

  /** There is one of each. */
  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    config.num = 0;
    return config;
  }
}
