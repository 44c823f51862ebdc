import type { Thing } from '../../../bag/item/ItemTable';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { BtnColor } from '../../../data/BtnColor';
import { GoodsState } from '../../../data/GoodsState';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type ExchangeData, type ExchangeOffer, timesExchanged } from '../../purchase/goods/exchange';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { offersIn, PERIOD_EXCHANGE, type PeriodExchangeConfig, periodAt } from './periodExchange';

export interface PeriodExchangeRow extends ActRewardRow {
  id: number;
  key: number;
  max: number;
  rewards: readonly Thing[];
  costs: readonly Thing[];
}

@ActDecorator(PERIOD_EXCHANGE)
export class PeriodExchangeAct extends ActHandler {
  override viewName = 'ActPeriodExchangeView';
  override readonly dotFollows = 'items';
  override hooks = { redDotCheck: (id: number) => periodRows(id).some(({ status }) => status === GoodsState.CANGET) };
}

/** Of the period that runs. */
export function periodOffers(id: number): readonly ExchangeOffer[] {
  const { config, startDt = 0 } = ActModule.Ins.getInfo<PeriodExchangeConfig>(id) ?? {};
  return config ? offersIn(config, periodAt(config, startDt, TimeMgr.Ins.serverTime())) : [];
}

/** First what the player can have, last what they have had as often as they may. */
export function periodRows(id: number): PeriodExchangeRow[] {
  const data = ActModule.Ins.getData<ExchangeData>(id);
  if (!data) return [];
  const rows = periodOffers(id).map(offer => {
    const [code, rewards, costs, max] = offer;
    const key = timesExchanged(offer, data);
    const canPay = EntityFactory.Ins.checkCost(costs, false);
    const status = key >= max ? GoodsState.RECEIVED : canPay ? GoodsState.CANGET : GoodsState.UNFINISHED;
    const [kind, thing] = rewards[0]!;
    return {
      actId: id,
      id: code,
      title: `兑换${EntityFactory.Ins.createByType(kind, thing)?.name ?? ''}`,
      key,
      max,
      rewards,
      costs,
      status,
      btnText: status === GoodsState.RECEIVED ? '已兑换' : '兑换',
      btnColor: status === GoodsState.CANGET ? BtnColor.YELLOW : BtnColor.GRAY,
    };
  });
  return rows.sort((a, b) => a.status - b.status || a.id - b.id);
}
