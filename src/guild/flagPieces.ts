import { RegisterClass } from '../core/base/RegisterClass';
import { ResPath } from '../core/res/ResPath';
import { EntityType } from '../data/EntityType';
import type { IconStyle } from '../data/IconStyle';
import { Quality } from '../data/Quality';
import { EntityDecorator } from '../net/entity/EntityFactory';
import { entityPort } from '../net/entity/entityPort';
import type { IconClickType } from '../net/entity/IconClickType';
import type { ItemDisplayConfig } from '../net/entity/ItemDisplayConfig';
import { type IconPlace, ItemEntity } from '../net/entity/ItemEntity';
import { GuildFlagBgTable, GuildFlagIconTable } from './guildTables';

/** A piece of a guild's banner as a thing, for icons and lists of rewards. The guild owns it, never the player. */
abstract class FlagPiece extends ItemEntity {
  abstract override get config(): { readonly name: string; readonly itemIcon: string; readonly desc: string };

  override get quality(): number {
    return Quality.Gold;
  }

  override get icon(): string {
    return ResPath.iconPath(this.config.itemIcon);
  }

  override get description(): string {
    return this.config.desc;
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    return Object.assign(super.displayConfig(style), { num: this.hasNum });
  }

  /** No window tells more of it than the note does. */
  override showLack(): void {
    super.showLack();
  }

  override showTip(_clickType?: IconClickType, place?: IconPlace): void {
    entityPort.showTip(this, place);
  }
}

/** The cloth. */
@EntityDecorator(EntityType.GuildFlagBg)
@RegisterClass('GuildFlagBgItem')
export class GuildFlagBgItem extends FlagPiece {
  override get config() {
    const row = this.found(GuildFlagBgTable.get(this.code));
    return { ...row, name: row.bgName };
  }
}

/** The emblem on it. */
@EntityDecorator(EntityType.GuildFlagIcon)
@RegisterClass('GuildFlagIconItem')
export class GuildFlagIconItem extends FlagPiece {
  override get config() {
    const row = this.found(GuildFlagIconTable.get(this.code));
    return { ...row, name: row.iconName };
  }
}
