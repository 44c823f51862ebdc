/*
 * Lets spirits pass through the general item code. `init` looks for the record of one particular
 * spirit, and the table row, age and tip use it where there is one. Without it the entity stands
 * for a kind of spirit, known by its code alone.
 */
import { RegisterClass } from '../core/base/RegisterClass';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { EntityType } from '../data/EntityType';
import type { IconStyle } from '../data/IconStyle';
import { EntityDecorator } from '../net/entity/EntityFactory';
import type { IconClickType } from '../net/entity/IconClickType';
import type { ItemDisplayConfig } from '../net/entity/ItemDisplayConfig';
import { type EntityRecord, type IconPlace, ItemEntity } from '../net/entity/ItemEntity';
import type { Fish } from '../net/records/Fish';
import { UIMgr } from '../ui/view/UIMgr';
import { FishingModule } from './FishingModule';
import { type SpiritRow, SpiritTable } from './fishingTables';
import { spiritModelPath } from './spiritModelPath';

/** A spirit as icons, rewards and lists see it: one that somebody has, or any that can be caught. */
@EntityDecorator(EntityType.Fish)
@RegisterClass('SpiritEntity')
export class SpiritEntity extends ItemEntity {
  /** Nothing for a spirit that nobody has yet. */
  fishRecord?: Fish;

  override init(record: EntityRecord): void {
    super.init(record);
    // Data that came with the entity wins; otherwise the uuid is looked up among the player's own
    // spirits.
    this.fishRecord = (record.originData as Fish | undefined) ?? FishingModule.Ins.getFish(this.uuid);
  }

  override get config(): SpiritRow {
    // The record's code goes before the entity's own.
    return this.found(SpiritTable.get(this.fishRecord?.code ?? this.code));
  }

  override get description(): string {
    return this.config.catchText;
  }

  /** The path of its skeleton. */
  get modelPath(): string {
    return spiritModelPath(this.config);
  }

  override get hasNum(): number {
    // Counts all the player's spirits of this code, not this single one.
    return FishingModule.Ins.countOfCode(this.code);
  }

  get age(): number {
    return this.fishRecord?.age ?? 0;
  }

  override showTip(_clickType?: IconClickType, posInfo?: IconPlace): void {
    const { code, fishRecord } = this;
    UIMgr.Ins.open('SpiritDetailPopup', ViewLayerType.Window, { code, posInfo, attrs: fishRecord?.attrs });
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    // A record means one particular spirit, so it gets no amount. Without a record the inherited
    // number stays.
    if (this.fishRecord) config.num = 0;
    return config;
  }
}
