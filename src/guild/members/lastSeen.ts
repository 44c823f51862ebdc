import { TimeMgr } from '../../core/time/TimeMgr';
import type { PlayerBrief } from '../../net/records/PlayerBrief';

const DAY = 86_400;
const MONTH = 30;

/** How long ago somebody was there. Nobody is told exactly who has been away for more than `mostDays`, or for months. */
export function lastSeen({ offlineDt }: PlayerBrief, mostDays = MONTH): string {
  const days = offlineDt ? (TimeMgr.Ins.serverTime() - offlineDt) / DAY : 0;
  return TimeMgr.Ins.formatAgo(DAY * (days < MONTH ? Math.min(days, mostDays) : MONTH));
}
