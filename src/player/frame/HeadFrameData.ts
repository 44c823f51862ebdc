import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { tableByName } from '../../core/tables/defineTable';
import { EntityType } from '../../data/EntityType';
import type { IconStyle } from '../../data/IconStyle';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import type { ItemDisplayConfig } from '../../net/entity/ItemDisplayConfig';
import { ItemEntity } from '../../net/entity/ItemEntity';
import { HeadFrameModule } from './HeadFrameModule';
import { HeadFrameTable } from './HeadFrameTable';

/** A frame as a thing, for icons and lists of rewards. */
@EntityDecorator(EntityType.HeadFrame)
@RegisterClass('HeadFrameData')
export class HeadFrameData extends ItemEntity {
  override get config() {
    return HeadFrameTable.get(this.code);
  }

  override get name(): string {
    return '头像框';
  }

  override get icon(): string {
    const picture = this.config?.framePic;
    return picture ? ResPath.iconPath(picture) : '';
  }

  override get hasNum(): number {
    return HeadFrameModule.Ins.getFrame(this.code) ? 1 : this.num;
  }

  /** What a figure that wears it looks like. */
  get modelConfig(): object {
    return this.found(tableByName('HeroModelTable')?.get(this.code));
  }

  /** There is never more than one. */
  override displayConfig(style: IconStyle): ItemDisplayConfig {
    return Object.assign(super.displayConfig(style), { num: this.hasNum });
  }

  override showLack(): void {}
  override showTip(): void {}
}
