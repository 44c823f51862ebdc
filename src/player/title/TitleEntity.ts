import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import type { IconStyle } from '../../data/IconStyle';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import type { ItemDisplayConfig } from '../../net/entity/ItemDisplayConfig';
import { type EntityRecord, ItemEntity } from '../../net/entity/ItemEntity';
import type { Title } from '../../net/records/Summoner';
import { TitleModule } from './TitleModule';
import { TitleTable } from './TitleTable';

/** A title as a thing, for icons and lists of rewards. */
@EntityDecorator(EntityType.Title)
@RegisterClass('TitleEntity')
export class TitleEntity extends ItemEntity {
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

  override get hasNum(): number {
    return this.bagEntry ? 1 : this.num;
  }

  /** There is never more than one. */
  override displayConfig(style: IconStyle): ItemDisplayConfig {
    return Object.assign(super.displayConfig(style), { num: this.hasNum });
  }

  override showLack(): void {}
  override showTip(): void {}
}
