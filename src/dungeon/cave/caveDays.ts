import { weekdayOf } from '../../core/time/calendar';
import { weekDayChar } from '../../core/time/dailyWindow';
import { TimeMgr } from '../../core/time/TimeMgr';
import { type DemonCaveRow, DemonCaveTable } from './caveTables';

export const caves = (): DemonCaveRow[] => DemonCaveTable.store.getValues().toArray();

/** By the server's calendar. */
export const isOpenToday = ({ openDays }: DemonCaveRow): boolean =>
  openDays.toArray().includes(weekdayOf(TimeMgr.Ins.serverTime(false)));

export const untilMidnight = (): number => TimeMgr.Ins.secondsUntil([24]);

/** "每周一、三、五开启" */
export const daysText = ({ openDays }: DemonCaveRow): string =>
  `每周${openDays
    .toArray()
    .map(day => weekDayChar[day])
    .join('、')}开启`;
