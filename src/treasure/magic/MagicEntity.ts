import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { IconStyle } from '../../data/IconStyle';
import { Vec3 } from '../../engine/math';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import { IconClickType } from '../../net/entity/IconClickType';
import type { ItemDisplayConfig } from '../../net/entity/ItemDisplayConfig';
import { type EntityRecord, type IconPlace, ItemEntity } from '../../net/entity/ItemEntity';
import { starData } from '../../net/entity/starData';
import type { Magical } from '../../net/records/Magical';
import { UIMgr } from '../../ui/view/UIMgr';
import { MagicModule } from './MagicModule';
import { numOf } from './MagicStore';
import { isWearable, soulRealmRow, soulSectionRow } from './magicRules';
import { type MagicRow, MagicTable, MagicType } from './magicTables';

/** A divine weapon as icons, rewards and lists see it: one that somebody has, or one that can be gained. */
@EntityDecorator(EntityType.Magic)
@RegisterClass('MagicEntity')
export class MagicEntity extends ItemEntity {
  /** Nothing for a weapon that nobody has yet. */
  record?: Magical;
  /** The line-up that it is shown for, if any. */
  teamId?: number;

  override init(record: EntityRecord): void {
    super.init(record);
    this.record = (record.originData as Magical | undefined) ?? MagicModule.Ins.getWeapon(this.uuid);
  }

  override get config(): MagicRow {
    return this.found(MagicTable.get(this.code));
  }

  override get description(): string {
    return this.config.desc;
  }

  /** A realm of soul casting may have raised it. */
  override get quality(): number {
    const { soulSection = 0, soulRealm = 0 } = this.record ?? {};
    const hasSection = this.record && soulSectionRow(this.code, soulSection);
    return (hasSection && soulRealmRow(this.code, soulRealm)?.quality) || this.config.quality;
  }

  get level(): number {
    return this.record?.level ?? 0;
  }

  get star(): number {
    return this.record?.star ?? 0;
  }

  override get hasNum(): number {
    return MagicModule.Ins.getWeaponCount(this.code);
  }

  override showLack(): void {
    toast.show(`${this.name}不足`);
  }

  override showTip(clickType = IconClickType.Detial, place?: IconPlace): void {
    const { record, code, teamId } = this;
    const open = (view: string, args: object) => UIMgr.Ins.open(view, ViewLayerType.Window, args);
    if (clickType === IconClickType.NoDetail) return;
    if (this.config.kind !== MagicType.Normal) super.showTip(clickType, place);
    else if (!record) open('ToyPreviewPopup', { magicCode: code, showInitValue: true });
    else {
      const isOwn = MagicModule.Ins.getWeapon(record.uuid) !== undefined;
      open('MagicDetailPopup', {
        ...(isOwn ? { magicUuid: record.uuid } : { magicInfo: record }),
        notShowOperateBtn: clickType === IconClickType.NoOperate,
        teamId,
        notShowHero: teamId !== undefined,
      });
    }
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    const { record, star, level } = this;
    if (style === IconStyle.Plus) config.starPos = new Vec3(-65, -40);
    if (record) config.num = isWearable(record) ? 0 : numOf(record);
    if (level) config.level = level;
    config.starData = starData(star, record?.soulRealm ?? 0);
    return config;
  }
}
