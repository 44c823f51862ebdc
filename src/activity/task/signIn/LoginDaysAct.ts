import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type LoginDay, type LoginDaysData, loginDayState } from './loginDays';

@ActDecorator(EATYE.Act350)
export class LoginDaysAct extends ActHandler {
  override viewName = 'ActDailyLoginView';
  override hooks = {
    redDotCheck(id: number): boolean {
      const data = ActModule.Ins.getData<LoginDaysData>(id) ?? {};
      const days = ActModule.Ins.getInfo<readonly LoginDay[]>(id)?.config ?? [];
      return days.some(day => loginDayState(day, data) === GoodsState.CANGET);
    },
  };
}
