import { GameMgr } from '../../../boot/session/GameMgr';
import { listOf } from '../../../core/base/readJson';
import { DAY } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { GoodsState } from '../../../data/GoodsState';
import { ActModule } from '../../ActModule';
import { type DailyDeal, type DailyDealData, dealState } from './dailyDeals';

export interface DealRow {
  /** 1 is the first. */
  day: number;
  deal: DailyDeal;
  status: GoodsState;
}

export function dailyDealRows(actId: number): DealRow[] {
  const info = ActModule.Ins.getInfo<readonly DailyDeal[]>(actId);
  const data = ActModule.Ins.getData<DailyDealData>(actId);
  if (!info || !data) return [];
  const today = calendarDay(info.startDt);
  return listOf(info.config).map((deal, i) => ({ day: i + 1, deal, status: dealState(deal, today, data) }));
}

export const hasDailyDeal = (actId: number): boolean =>
  dailyDealRows(actId).some(({ status }) => status !== GoodsState.RECEIVED);

/** Each midnight begins another day, whenever the activity has begun. */
function calendarDay(startDt: number): number {
  const midnight = (time: number) => GameMgr.Ins.timeAt(time, 0);
  return Math.round((midnight(TimeMgr.Ins.serverTime()) - midnight(startDt)) / DAY) + 1;
}
