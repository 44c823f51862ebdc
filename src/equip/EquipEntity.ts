import { RegisterClass } from '../core/base/RegisterClass';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { EntityType } from '../data/EntityType';
import type { IconStyle } from '../data/IconStyle';
import { Color } from '../engine/Color';
import { EntityDecorator } from '../net/entity/EntityFactory';
import type { IconClickType } from '../net/entity/IconClickType';
import type { ItemDisplayConfig } from '../net/entity/ItemDisplayConfig';
import { type EntityRecord, type IconPlace, ItemEntity } from '../net/entity/ItemEntity';
import type { Equip } from '../net/records/Equip';
import { UIMgr } from '../ui/view/UIMgr';
import { EquipModule } from './EquipModule';
import { getGradeRow } from './equipRules';

const OWNED_LEVEL = Color.fromHex('#69EF9B');

/** A piece of equipment as icons, rewards and lists see it. */
@EntityDecorator(EntityType.Equip)
@RegisterClass('EquipEntity')
export class EquipEntity extends ItemEntity {
  /** Nothing for a piece that nobody has yet. */
  piece?: Equip;
  /** Shown in place of the piece's own ones; 0 is none. */
  gradeOverride = 0;
  levelOverride = 0;
  /** Its note counts so many pieces more of the same grade, for one that is not there yet. */
  extraSuitCount = 0;

  override init(record: EntityRecord): void {
    super.init(record);
    this.piece = this.uuid ? (EquipModule.Ins.getEquip(this.uuid) ?? (record.originData as Equip)) : undefined;
  }

  get grade(): number {
    return this.gradeOverride || (this.piece?.sectionLevel ?? 0);
  }

  get level(): number {
    return this.levelOverride || (this.piece?.level ?? 1);
  }

  override get config() {
    return getGradeRow(this.code, this.grade);
  }

  override get quality(): number {
    return this.config?.color ?? 0;
  }

  override get description(): string {
    return this.config?.desc ?? '';
  }

  override showTip(_clickType?: IconClickType, posInfo?: IconPlace): void {
    const { uuid, code, grade, level, extraSuitCount } = this;
    const args = { uuid, code, secLevel: grade, showLevel: level, forceAddSuitNum: extraSuitCount, posInfo };
    UIMgr.Ins.open('EquipTipPopup', ViewLayerType.Tooltip, args);
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    if (this.piece || this.levelOverride) Object.assign(config, { level: this.level, num: 0 });
    if (this.uuid) config.levelColor = OWNED_LEVEL;
    config.isAltar = this.piece?.isAltar ?? false;
    return config;
  }
}
