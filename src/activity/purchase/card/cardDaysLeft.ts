import { GameMgr } from '../../../boot/session/GameMgr';
import { DAY } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';

/** With today, of a card for so many days. The one on which it was bought is the first, however late. */
export function cardDaysLeft(buyDt: number | undefined, days: number): number {
  if (!buyDt) return 0;
  const passed = Math.floor((TimeMgr.Ins.serverTime() - GameMgr.Ins.timeAt(buyDt, 0)) / DAY);
  return Math.max(0, days - passed);
}
