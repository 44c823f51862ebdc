import { JsonUtil } from '../base/JsonUtil';
import { ConfigTable } from '../tables/ConfigTable';
import { ResPath } from './ResPath';

/** Players may bring their picture from the host. */
export const isWebAddress = (avatar: string): boolean => avatar.includes('http');

/** Of players who never chose one. */
export function defaultAvatar(): string {
  return JsonUtil.parse<string[]>(ConfigTable.get('defaultAvatar')?.param)?.[0] ?? '';
}

/** Where the picture comes from, for a `GameSprite`. */
export function avatarPath(avatar: string | undefined): string {
  const shown = avatar || defaultAvatar();
  return !shown || isWebAddress(shown) ? shown : ResPath.iconPath(shown);
}
