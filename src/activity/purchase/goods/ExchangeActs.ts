import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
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
  override readonly dotFollows = 'items';
  override hooks = { redDotCheck: (id: number) => canExchange(id, exchangeOffers(id).filter(isWanted)) };
}

@ActDecorator(EATYE.Act43)
export class ExchangeShopAct extends ActHandler {
  override viewName = 'ActExchangeShopPopup';
  override baseId = EATYE.Act29;
  override festivals = {
    [EATYE.Act1043]: RedDotKey.DragonBoatFest,
    [EATYE.Act2043]: RedDotKey.MidAutumnFest,
  };
}

@ActDecorator(EATYE.Act2122)
export class BulkExchangeAct extends ActHandler {
  override viewName = 'ActBulkExchangePopup';
  override readonly dotFollows = 'items';
  override hooks = { redDotCheck: (id: number) => canExchange(id) };
}

@ActDecorator(EATYE.Act28)
export class ExchangeListAct extends ActHandler {
  override viewName = 'ActExchangeListPopup';
  override readonly dotFollows = 'items';
  override hooks = {
    redDotCheck: (id: number) => canExchange(id),
    afterUpdate: () => ActModule.Ins.refreshDot(ActHelpTable.get(this.code)?.linkAct ?? 0),
  };
}

@ActDecorator(EATYE.Act3028)
export class RiverExchangeAct extends ActHandler {
  override viewName = 'ActExchangeListView';
  override readonly dotFollows = ['items', 'spirits'] as const;
  override hooks = { redDotCheck: (id: number) => canExchange(id) };
}
