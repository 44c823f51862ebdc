import { BaseComponent } from '../core/base/BaseComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import { field } from '../engine/fields';
import type { GuildBrief } from '../net/records/GuildBrief';
import type { GameSprite } from '../ui/widgets/GameSprite';
import { bannerOf } from './guildLook';

/** A guild's sign: an emblem on a cloth. `guildBanner` makes its nodes. */
@RegisterClass('GuildBanner')
export class GuildBanner extends BaseComponent {
  @field cloth!: GameSprite;
  @field emblem!: GameSprite;

  /** Its pieces may also be somebody's choice for a guild that is still to come. */
  show(guild: Partial<GuildBrief> | undefined): void {
    const { cloth, emblem } = bannerOf(guild);
    this.cloth.source = cloth;
    this.emblem.source = emblem;
  }
}
