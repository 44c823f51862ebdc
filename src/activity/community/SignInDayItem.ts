import { RegisterClass } from '../../core/base/RegisterClass';
import { GoodsState } from '../../data/GoodsState';
import { ActLoginDayItem } from '../task/login/ActLoginDayItem';
import type { DayRow } from '../task/login/DayRewardAct';

export interface SignInDay extends DayRow {
  /** Of the task. */
  id: number;
  btnFunc(day: SignInDay): void;
}

/** A tap claims what the day gives, or tells what that will be. */
@RegisterClass('SignInDayItem')
export class SignInDayItem extends ActLoginDayItem {
  override onTouch(): void {
    const day = this.data as SignInDay;
    if (day.status === GoodsState.CANGET) day.btnFunc(day);
    else super.onTouch();
  }
}
