import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import { hasDailyGift } from './dailyGiftRows';

@ActDecorator(EATYE.Act31)
export class DailyGiftAct extends ActHandler {
  override viewName = 'ActDailyBuyGiftView';
  override hooks = { redDotCheck: hasDailyGift };
}

@ActDecorator(EATYE.Act7087)
export class SecondDailyGiftAct extends ActHandler {
  override viewName = 'ActDailyBuyGiftView2';
  override baseId = EATYE.Act31;
}

/** The same in a pop-up of the dragon boat festival. */
@ActDecorator(EATYE.Act17031)
export class DailyGiftPopupAct extends ActHandler {
  override viewName = 'ActDailyBuyGiftPopup';
  override baseId = EATYE.Act31;
  override festivals = { [EATYE.Act17031]: RedDotKey.DragonBoatFest };
}
