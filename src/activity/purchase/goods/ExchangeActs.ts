import { EATYE } from '../../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler } from '../../ActHandler';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { canExchange, exchangeOffers, hasGift, isWanted } from './exchangeRows';

@ActDecorator(EATYE.Act88)
export class FreeGiftExchangeAct extends ActHandler {
  override viewName = 'ActFreeGiftExchangeView';
  override hooks = { redDotCheck: hasGift };
}

@ActDecorator(EATYE.Act29)
export class ExchangeAct extends ActHandler {
  override viewName = 'ActFreeGiftExchangeSkin2';
  override hooks = { redDotCheck: (id: number) => canExchange(id, exchangeOffers(id).filter(isWanted)) };
}

const festivals: { readonly [id: number]: RedDotKey | undefined } = {
  [EATYE.Act1043]: RedDotKey.DragonBoatFest,
  [EATYE.Act2043]: RedDotKey.MidAutumnFest,
};

@ActDecorator(EATYE.Act43)
export class ExchangeShopAct extends ActHandler {
  override viewName = 'ActExchangeShopPopup';
  override baseId = EATYE.Act29;

  override onBindRedDot(id: number): void {
    const festival = festivals[id];
    if (festival) RedDotMgr.Ins.addDotChildren(festival, activityDotKey(id));
  }
}

@ActDecorator(EATYE.Act2122)
export class BulkExchangeAct extends ActHandler {
  override viewName = 'ActBulkExchangePopup';
  override hooks = { redDotCheck: (id: number) => canExchange(id) };
}

@ActDecorator(EATYE.Act28)
export class ExchangeListAct extends ActHandler {
  override viewName = 'ActExchangeListPopup';
  override hooks = {
    redDotCheck: (id: number) => canExchange(id),
    afterUpdate: () => ActModule.Ins.refreshDot(ActHelpTable.get(this.code)?.linkAct ?? 0),
  };
}

@ActDecorator(EATYE.Act3028)
export class RiverExchangeAct extends ActHandler {
  override viewName = 'ActExchangeListView';
  override hooks = { redDotCheck: (id: number) => canExchange(id) };
}
