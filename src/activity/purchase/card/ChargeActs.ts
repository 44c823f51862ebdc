import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { chargeDayRows } from './chargeDayRows';
import { chargeGiftRows } from './chargeGiftRows';
import { chargeStageRows } from './chargeStageRows';

const hasReward = (rowsOf: (id: number) => ActRewardRow[]) => ({
  redDotCheck: (id: number) => rowsOf(id).some(({ status }) => status === GoodsState.CANGET),
});

@ActDecorator(EATYE.Act130)
export class ChargeGiftAct extends ActHandler {
  override viewName = 'ActChargeGiftView';
  override hooks = hasReward(chargeGiftRows);
}

@ActDecorator(EATYE.Act52)
export class ChargeStageAct extends ActHandler {
  override viewName = 'ActChargeStageView';
  override hooks = hasReward(chargeStageRows);
}

@ActDecorator(EATYE.Act7)
export class ChargeDaysAct extends ActHandler {
  override viewName = 'ActChargeDaysView';
  override hooks = hasReward(chargeDayRows);
}
