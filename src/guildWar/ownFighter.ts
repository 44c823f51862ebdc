import { GuildModule } from '../guild/GuildModule';
import { GuildWarModule } from './GuildWarModule';
import type { SWarSide } from './GuildWarMsg';

interface Sides {
  self?: SWarSide | undefined;
  enemy?: SWarSide | undefined;
}

const standsIn = (side: SWarSide | undefined, roleId: number) =>
  side?.routes?.some(({ units }) => units?.some(({ role }) => role?.roleId === roleId));

/**
 * Whether somebody fights for the player's guild. The line-ups tell, because they may have left it since; its members
 * count only for who stands in neither. `sides` are those of the match, by default the current one.
 */
export function isOwnFighter(roleId: number, { self, enemy }: Sides = GuildWarModule.Ins): boolean {
  if (standsIn(self, roleId)) return true;
  return !standsIn(enemy, roleId) && GuildModule.Ins.getMember(roleId) !== undefined;
}
