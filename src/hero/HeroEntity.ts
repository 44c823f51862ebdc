import { RegisterClass } from '../core/base/RegisterClass';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { toast } from '../core/open/toast';
import { ResPath } from '../core/res/ResPath';
import { EntityType } from '../data/EntityType';
import { IconStyle } from '../data/IconStyle';
import { QualityFramePlus } from '../data/Quality';
import { Color } from '../engine/Color';
import { Vec3 } from '../engine/math';
import { EntityDecorator } from '../net/entity/EntityFactory';
import type { ItemDisplayConfig } from '../net/entity/ItemDisplayConfig';
import { type EntityRecord, ItemEntity } from '../net/entity/ItemEntity';
import { starData } from '../net/entity/starData';
import type { Hero } from '../net/records/Hero';
import { UIMgr } from '../ui/view/UIMgr';
import { type HeroModelRow, HeroModelTable } from './HeroModelTable';
import { HeroModule } from './HeroModule';
import { type HeroRow, HeroTable } from './HeroTable';
import { heroModelPath } from './heroModelPath';
import { HeroSlotModule } from './slots/HeroSlotModule';
import { SoulCastState } from './soul/SoulCastState';

/** For heroes without a look. */
const UNKNOWN_LOOK = 2001;
const SLOT_LEVEL = Color.fromHex('#69EF9B');

/** A hero as icons, rewards and lists see it: one of the player's, somebody else's, or one that can be gained. */
@EntityDecorator(EntityType.Hero)
@RegisterClass('HeroEntity')
export class HeroEntity extends ItemEntity {
  /** Nothing for a hero that nobody has yet. */
  record?: Hero;
  /** Shown in place of the record's own ones. The look is a row of `HeroModelTable`. */
  displayLevel?: number;
  displayModel?: number;

  override init(record: EntityRecord): void {
    super.init(record);
    this.record = (record.originData as Hero | undefined) ?? HeroModule.Ins.getHero(this.uuid);
    this.displayLevel = this.displayModel = undefined;
  }

  // ---------------------------------------------------------------- what it is

  override get config(): HeroRow {
    return this.found(HeroTable.get(this.record?.code ?? this.code));
  }

  /** Its own look, or the skin that it wears. */
  get modelId(): number {
    return this.displayModel || this.record?.dermaCode || this.config.modelId;
  }

  get modelRow(): HeroModelRow {
    return this.found(HeroModelTable.get(this.modelId || UNKNOWN_LOOK));
  }

  /** A skin doesn't change it. */
  override get name(): string {
    const { modelId, code } = this.config;
    return HeroModelTable.get(modelId)?.name ?? `h${code}`;
  }

  override get description(): string {
    return this.modelRow.description;
  }

  /** Soul casting may have raised it. */
  override get quality(): number {
    const { code, transformLevel } = this.record ?? {};
    return (code && SoulCastState.rowAt(code, transformLevel ?? 0)?.quality) || this.config.quality;
  }

  override get icon(): string {
    return ResPath.iconPath(this.modelRow.avatar);
  }

  get portrait(): string {
    return ResPath.iconPath(this.modelRow.portrait);
  }

  get frameImage(): string {
    return QualityFramePlus[this.quality] ?? '';
  }

  /** The path of its skeleton. */
  get spine(): string {
    return heroModelPath(this.modelRow.spine);
  }

  get level(): number {
    return this.record?.level ?? 0;
  }

  get starLevel(): number {
    return this.record?.starLevel ?? this.config.initStar;
  }

  /** In the main team; 0 stands outside. */
  get pos(): number {
    return this.record?.pos ?? 0;
  }

  /** 1 while it can't be chosen for something else. */
  get lock(): number {
    return Number(this.record !== undefined && HeroModule.Ins.lockCheck(this.record.uuid).locked);
  }

  // ---------------------------------------------------------------- what icons show and do

  override showLack(): void {
    toast.show(`${this.name}不足`);
  }

  /** Everything about one of the player's heroes; of others, what they could become. */
  override showTip(): void {
    const hero = HeroModule.Ins.getHero(this.uuid);
    if (hero) UIMgr.Ins.open('HeroDetailView', ViewLayerType.Window, { hero });
    else UIMgr.Ins.open('HeroPreviewPopup', ViewLayerType.Window, { code: this.config.code, type: 1 });
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    const { record, uuid, config: row } = this;
    if (style === IconStyle.Plus) config.starPos = new Vec3(0, -40);
    if (record) config.num = 0;
    config.starData = starData(row.initStar, SoulCastState.realmOf(record?.transformLevel ?? 0));
    if (record || this.displayLevel) config.level = this.displayLevel ?? this.level;
    if (HeroSlotModule.Ins.isInSlot(uuid)) config.levelColor = SLOT_LEVEL;
    return config;
  }
}
