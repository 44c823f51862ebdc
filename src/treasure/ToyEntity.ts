import { RegisterClass } from '../core/base/RegisterClass';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { toast } from '../core/open/toast';
import { ResPath } from '../core/res/ResPath';
import { EntityType } from '../data/EntityType';
import { IconStyle } from '../data/IconStyle';
import { Vec3 } from '../engine/math';
import { EntityConfigUtil } from '../net/entity/EntityConfigUtil';
import { EntityDecorator } from '../net/entity/EntityFactory';
import { IconClickType } from '../net/entity/IconClickType';
import type { ItemDisplayConfig } from '../net/entity/ItemDisplayConfig';
import { type EntityRecord, ItemEntity } from '../net/entity/ItemEntity';
import type { ToyRecord } from '../net/records/ToyRecord';
import { UIMgr } from '../ui/view/UIMgr';
import { ToyModule } from './ToyModule';
import { type ToyRow, ToyTable } from './toyTables';

/** Stars of breakthroughs: a picture of their own, and a skeleton on it. */
const soulStar = { picture: 'shuzhi/star/star_soul_cyan', effect: 'ui_xx' };

/** A treasure as icons, rewards and lists see it. */
@EntityDecorator(EntityType.Toy)
@RegisterClass('ToyEntity')
export class ToyEntity extends ItemEntity {
  /** Nothing for a treasure that nobody has yet. */
  record?: ToyRecord;

  override init(record: EntityRecord): void {
    super.init(record);
    this.record = (record.originData as ToyRecord | undefined) ?? ToyModule.Ins.getToy(this.uuid);
  }

  override get config(): ToyRow {
    return this.found(ToyTable.get(this.code));
  }

  override get description(): string {
    return this.config.desc;
  }

  override get hasNum(): number {
    return ToyModule.Ins.getToyCount(this.code);
  }

  override showLack(): void {
    toast.show(`${this.name}不足`);
  }

  /** The player can take their own treasure off there. */
  override showTip(clickType?: IconClickType): void {
    const { record, uuid, code } = this;
    if (!record && clickType === IconClickType.Panel) {
      super.showTip(clickType);
      return;
    }
    const targetHero = ToyModule.Ins.getToy(uuid)?.heroUuid;
    const args = record
      ? { toyInfo: record, targetHero, isUnShowWear: !targetHero }
      : { toyCode: code, isHandBook: true, viewOnly: true };
    UIMgr.Ins.open('ToyDetailPopup', ViewLayerType.Window, args);
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    const { record, config: row } = this;
    const breaks = record?.stars ?? 0;
    if (record) config.num = record.num;
    config.starPos = style === IconStyle.Normal ? new Vec3(-50, -40) : new Vec3(-65, -54);
    config.starData = {
      starLevel: row.stars,
      gap: EntityConfigUtil.starGap(row.stars),
      customStarImg: Array(breaks).fill(soulStar.picture),
      extraAnims: Array(breaks).fill(ResPath.effectPath(soulStar.effect)),
    };
    return config;
  }
}
