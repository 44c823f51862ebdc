import { NumFormat } from '../../core/text/NumFormat';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../RoleModule';

// What lists tell of a player, beside the head and the name.

/** Days. */
const MONTH = 30;

type Seen = Partial<Pick<PlayerBrief, 'roleId' | 'offlineDt'>>;

/** 战力:12.34万 */
export const powerLine = (player?: { power?: number | bigint }, caption = '战力:'): string =>
  NumFormat.formatNum(player?.power, caption);

/** How far they have come in the adventure: 关卡:49 */
export const stageLine = (player?: { stage?: number }, caption = '关卡:'): string => `${caption}${player?.stage ?? 0}`;

/** Seconds since they were last here; 0 while they are, and for the player, who is always here. */
export function awayFor({ roleId, offlineDt = 0 }: Seen): number {
  if (!offlineDt || roleId === RoleModule.Ins.info?.roleId) return 0;
  return Math.max(0, TimeMgr.Ins.serverTime() - offlineDt);
}

/** 在线, 3时5分, 1个月以上 */
export function lastSeen(player: Seen): string {
  const away = awayFor(player);
  if (!away) return '在线';
  return TimeMgr.Ins.formatDuration(away) + (Math.floor(away / DAY) > MONTH ? '以上' : '');
}

/** 在线, 3小时前. Nobody is told exactly who has been away for more than `mostDays`, or for months. */
export function seenAgo(player: Seen, mostDays = MONTH): string {
  const away = awayFor(player);
  return TimeMgr.Ins.formatAgo(away < MONTH * DAY ? Math.min(away, mostDays * DAY) : MONTH * DAY);
}
