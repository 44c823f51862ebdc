import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import { UniqueEntity } from '../../net/entity/UniqueEntity';
import type { Title } from '../../net/records/Summoner';
import { TitleModule } from './TitleModule';
import { TitleTable } from './TitleTable';

/** A title as a thing, for icons and lists of rewards. */
@EntityDecorator(EntityType.Title)
@RegisterClass('TitleEntity')
export class TitleEntity extends UniqueEntity {
  /** Nothing for one that the player doesn't have. */
  bagEntry?: Title;

  override init(record: EntityRecord): void {
    super.init(record);
    this.bagEntry = TitleModule.Ins.getTitle(this.uuid);
  }

  override get config() {
    return TitleTable.get(this.code);
  }

  override get name(): string {
    return '称号';
  }

  override get icon(): string {
    const picture = this.config?.titleIcon;
    return picture ? ResPath.iconPath(picture) : '';
  }

  protected override get isOwned(): boolean {
    return this.bagEntry !== undefined;
  }
}
