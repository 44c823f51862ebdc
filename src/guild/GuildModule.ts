import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';
import type { GuildBrief } from '../net/records/GuildBrief';
import type { PlayerBrief } from '../net/records/PlayerBrief';

/** The player's guild. */
@RegisterManager
@RegisterClass('GuildModule')
export class GuildModule extends BaseManager {
  static get Ins() {
    return single(GuildModule);
  }

  /** Nothing for a player without a guild. */
  guildInfo?: { guild?: GuildBrief };
  members: readonly { player?: PlayerBrief }[] = [];

  override onLogout(): void {
    this.guildInfo = undefined;
    this.members = [];
  }

  getMember(roleId: number) {
    return this.members.find(({ player }) => player?.roleId === roleId);
  }
}
