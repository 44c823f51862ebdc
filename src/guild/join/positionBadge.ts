import { ResPath } from '../../core/res/ResPath';
import { GuildPosition } from '../GuildEnum';

const badges: Partial<Record<GuildPosition, string>> = {
  [GuildPosition.Elder]: 'badge_guildelder',
  [GuildPosition.ViceMaster]: 'badge_guildvice',
  [GuildPosition.Master]: 'badge_guildmaster',
};

/** The picture beside a member's name: ordinary members have none. */
export function positionBadge(position: GuildPosition): string {
  const badge = badges[position];
  return badge ? ResPath.commonPath(badge) : '';
}
