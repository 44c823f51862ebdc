import { ResPath } from '../core/res/ResPath';
import type { GuildBrief } from '../net/records/GuildBrief';
import { GuildPosition } from './GuildEnum';
import { GuildLevelTable } from './guildTables';

const DEFAULT_BG = 'bg_red';
const DEFAULT_ICON = 'icon_cloud';

/** Of a piece of a banner. */
export const flagPicture = (name: string): string => ResPath.iconPath(`guild/${name}`);

/** What a guild shows when it has chosen nothing. */
export const bannerOf = ({ flagBg, flagIcon }: Partial<GuildBrief> = {}) => ({
  cloth: flagPicture(flagBg || DEFAULT_BG),
  emblem: flagPicture(flagIcon || DEFAULT_ICON),
});

/** Members, and how many there can be. */
export const memberCount = ({ num = 0, level = 0 }: Partial<GuildBrief> = {}): string =>
  `${num}/${GuildLevelTable.get(level)?.maxMembers ?? 0}`;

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
