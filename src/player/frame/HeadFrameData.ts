import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { tableByName } from '../../core/tables/defineTable';
import { EntityType } from '../../data/EntityType';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import { UniqueEntity } from '../../net/entity/UniqueEntity';
import { HeadFrameModule } from './HeadFrameModule';
import { HeadFrameTable } from './HeadFrameTable';

/** A frame as a thing, for icons and lists of rewards. */
@EntityDecorator(EntityType.HeadFrame)
@RegisterClass('HeadFrameData')
export class HeadFrameData extends UniqueEntity {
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

  protected override get isOwned(): boolean {
    return HeadFrameModule.Ins.getFrame(this.code) !== undefined;
  }

  /** What a figure that wears it looks like. */
  get modelConfig(): object {
    return this.found(tableByName('HeroModelTable')?.get(this.code));
  }
}
