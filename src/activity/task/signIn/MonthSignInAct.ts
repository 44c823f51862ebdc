import { dateOf } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { DayRow } from '../login/DayRewardAct';
import { type MonthConfig, type MonthData, monthSignState } from './monthSignIn';

/** Days that can be made up have no dot. */
@ActDecorator(EATYE.Act333)
export class MonthSignInAct extends ActHandler {
  override viewName = 'ActMonthSignInView';
  override hooks = { redDotCheck: (id: number) => monthRows(id).some(row => row.status === GoodsState.CANGET) };
}

/** A row for each day of this month. */
export function monthRows(id: number): DayRow[] {
  const today = dateOf(TimeMgr.Ins.serverTime(false));
  const [months] = ActModule.Ins.getInfo<MonthConfig>(id)?.config ?? [[]];
  const data = ActModule.Ins.getData<MonthData>(id);
  const signs = months.find(([month]) => month === today.month)?.[1];
  if (!signs || !data) return [];
  return signs.slice(0, today.monthDays).map(([, , [prize]], i) => {
    return { day: i + 1, prize: prize!, status: monthSignState(i + 1, today.day, data) };
  });
}
