import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { dayAt, type TaskDay, type TaskDayRow, type TaskDaysData, taskDayRows } from './taskDays';

const hooks = { redDotCheck: (id: number) => taskDaysOf(id).some(({ status }) => status === GoodsState.CANGET) };

@ActDecorator(EATYE.Act336)
export class SevenDayAct extends ActHandler {
  override viewName = 'ActSevenDayRewardView';
  override hooks = hooks;
}

@ActDecorator(EATYE.Act10336)
export class CalendarAct extends ActHandler {
  override viewName = 'ActCalendarTaskPopup';
  override hooks = hooks;
}

/** Which day of the activity it is, from 1 to 7. */
export const actDay = (id: number): number => dayAt(TimeMgr.Ins.serverTime(), ActModule.Ins.getInfo(id)?.startDt ?? 0);

/** Empty until the data has come. */
export function taskDaysOf(id: number): TaskDayRow[] {
  const config = ActModule.Ins.getInfo<readonly TaskDay[]>(id)?.config;
  const data = ActModule.Ins.getData<TaskDaysData>(id);
  return config && data ? taskDayRows(config, data, actDay(id)) : [];
}
