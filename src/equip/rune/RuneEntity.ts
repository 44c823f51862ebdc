import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import type { IconStyle } from '../../data/IconStyle';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import { IconClickType } from '../../net/entity/IconClickType';
import type { ItemDisplayConfig } from '../../net/entity/ItemDisplayConfig';
import { type EntityRecord, ItemEntity } from '../../net/entity/ItemEntity';
import type { Rune } from '../../net/records/Rune';
import { UIMgr } from '../../ui/view/UIMgr';
import { RuneModule } from './RuneModule';
import { type RuneRow, RuneTable } from './runeTables';

@EntityDecorator(EntityType.Rune)
@RegisterClass('RuneEntity')
export class RuneEntity extends ItemEntity {
  /** Nothing for a rune that nobody has yet. */
  record?: Rune;

  override init(record: EntityRecord): void {
    super.init(record);
    this.record = (record.originData as Rune | undefined) ?? RuneModule.Ins.getRune(this.uuid);
  }

  /** Nothing for a rune that our tables don't know. */
  override get config(): RuneRow | undefined {
    return RuneTable.get(this.code);
  }

  get level(): number {
    return this.config?.level ?? 0;
  }

  get attrs(): NonNullable<RuneRow['attrs']> {
    return listOf(this.config?.attrs);
  }

  /** The path of its skeleton. */
  get spine(): string {
    const effect = this.config?.effectName;
    return effect ? ResPath.effectPath(effect) : '';
  }

  override get hasNum(): number {
    return this.record?.num ?? 1;
  }

  override showLack(): void {}

  override showTip(clickType = IconClickType.Detial): void {
    if (clickType === IconClickType.NoDetail) return;
    UIMgr.Ins.open('RuneTipPopup', ViewLayerType.Window, { code: this.code, runeData: this.record });
  }

  /** Those with a skeleton have no numeral. */
  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    const { spine, record, level } = this;
    if (record) config.num = record.num;
    if (spine) Object.assign(config, { spine, spineAnim: 'idle' });
    else if (level) config.gradeIndex = level;
    return config;
  }
}
