import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import { hasFreeGoods } from './goodsRows';

@ActDecorator(EATYE.Act6)
export class LimitedGoodsAct extends ActHandler {
  override viewName = 'ActLimitedGoodsView';
  override readonly dotFollows = 'level';
  override hooks = { redDotCheck: hasFreeGoods };
}

/** The same shop in a pop-up. */
@ActDecorator(EATYE.Act41)
export class LimitedGoodsPopupAct extends ActHandler {
  override viewName = 'ActLimitedGoodsPopup';
  override baseId = EATYE.Act6;
  override festivals = { [EATYE.Act1041]: RedDotKey.DragonBoatFest };
}

@ActDecorator(EATYE.Act7006)
export class GoodsListAct extends ActHandler {
  override viewName = 'ActGoodsListPopup';
  override baseId = EATYE.Act6;
}
