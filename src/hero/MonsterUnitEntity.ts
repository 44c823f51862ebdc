/*
 * Lets a monster appear in item lists with the looks of a hero. Its code leads to a row of
 * UnitAttrTable, the heroCode of that row to a hero entity, and the getters pass on what that
 * entity says.
 */
import { RegisterClass } from '../core/base/RegisterClass';
import { toast } from '../core/open/toast';
import { EntityType } from '../data/EntityType';
import type { IconStyle } from '../data/IconStyle';
import { type UnitAttrRow, UnitAttrTable } from '../data/tables/UnitAttrTable';
import { EntityDecorator, EntityFactory } from '../net/entity/EntityFactory';
import type { EntityRow } from '../net/entity/entityRow';
import type { ItemDisplayConfig } from '../net/entity/ItemDisplayConfig';
import { ItemEntity } from '../net/entity/ItemEntity';
import type { HeroEntity } from './HeroEntity';

/** A monster in a list of things, such as the enemies of a stage. It shows itself as the hero that it looks like. */
@EntityDecorator(EntityType.Monster)
@RegisterClass('MonsterUnitEntity')
export class MonsterUnitEntity extends ItemEntity {
  override get config(): UnitAttrRow & EntityRow {
    return this.found(UnitAttrTable.get(this.code));
  }

  /**
   * Nothing is kept: each read goes through config again. HeroEntity is imported as a type only,
   * so its module must be loaded elsewhere before the factory can make one.
   */
  private get hero(): HeroEntity {
    return EntityFactory.Ins.createByType(EntityType.Hero, this.config.heroCode) as HeroEntity;
  }

  override get name(): string {
    return this.hero.name;
  }

  override get quality(): number {
    return this.hero.quality;
  }

  override get icon(): string {
    return this.hero.icon;
  }

  override get description(): string {
    return this.hero.description;
  }

  override showLack(): void {
    toast.show(`${this.name}不足`);
  }

  /**
   * Left empty on purpose of the override: asking a monster for its tip opens nothing.
   */
  override showTip(): void {}

  /**
   * The base class fills in everything else; only the number is forced to 0.
   */
  override displayConfig(style: IconStyle): ItemDisplayConfig {
    return Object.assign(super.displayConfig(style), { num: 0 });
  }
}
