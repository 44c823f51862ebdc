import { GameMgr } from '../../../boot/session/GameMgr';
import { DAY } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { SHOTS, type ShootConfig, type ShootLevel } from './shooting';

/** Each day of an activity has levels of its own, and a week later they come again. */
export function todaysLevels([last, , , [, levels]]: ShootConfig, startDt: number): readonly ShootLevel[] {
  const { Ins } = GameMgr;
  const days = Math.round((Ins.timeAt(TimeMgr.Ins.serverTime(), 0) - Ins.timeAt(startDt, 0)) / DAY) % 7;
  return Array.from({ length: SHOTS }, (_, shot) => levels[Math.min(SHOTS * days + shot + 1, last) - 1]!);
}
