import { TimeMgr } from '../../core/time/TimeMgr';
import type { PlayerBrief } from '../../net/records/PlayerBrief';

const DAY = 86_400;
const MONTH = 30 * DAY;

/** How long ago somebody was there. Nobody is told exactly who has been away for more than `mostDays`, or for months. */
export function lastSeen({ offlineDt }: PlayerBrief, mostDays = 30): string {
  const away = offlineDt ? TimeMgr.Ins.serverTime() - offlineDt : 0;
  return TimeMgr.Ins.formatAgo(away < MONTH ? Math.min(away, mostDays * DAY) : MONTH);
}
