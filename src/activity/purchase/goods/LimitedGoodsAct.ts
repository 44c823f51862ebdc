import { EATYE } from '../../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import { hasFreeGoods } from './goodsRows';

@ActDecorator(EATYE.Act6)
export class LimitedGoodsAct extends ActHandler {
  override viewName = 'ActLimitedGoodsView';
  override hooks = { redDotCheck: hasFreeGoods };
}

/** The same shop in a pop-up. */
@ActDecorator(EATYE.Act41)
export class LimitedGoodsPopupAct extends ActHandler {
  override viewName = 'ActLimitedGoodsPopup';
  override baseId = EATYE.Act6;

  override onBindRedDot(id: number): void {
    if (id === EATYE.Act1041) RedDotMgr.Ins.addDotChildren(RedDotKey.DragonBoatFest, activityDotKey(id));
  }
}

@ActDecorator(EATYE.Act7006)
export class GoodsListAct extends ActHandler {
  override viewName = 'ActGoodsListPopup';
  override baseId = EATYE.Act6;
}
