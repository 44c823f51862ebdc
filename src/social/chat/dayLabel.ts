import { atTimeOfDay, DAY } from '../../core/time/calendar';
import { DurationFormat } from '../../core/time/DurationFormat';
import { ServerClock } from '../../core/time/ServerClock';
import { TimeMgr } from '../../core/time/TimeMgr';

const days = ['今天', '昨天', '前天'];

/** On which day that was, by the server's calendar. */
export function dayOf(time: number): string {
  const midnight = atTimeOfDay(TimeMgr.Ins.serverTime(false), [0]);
  const ago = Math.ceil((midnight - ServerClock.Ins.toZone(time)) / DAY);
  return days[Math.max(0, ago)] ?? '3天前';
}

/** "昨天 9:05"; what lies further back has no time of day. */
export function dayLabel(time: number): string {
  const day = dayOf(time);
  const clock = DurationFormat.formatTime(ServerClock.Ins.toZone(time) * 1000, 'h:mm');
  return days.includes(day) ? `${day} ${clock}` : day;
}
