import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { ExchangeOffer, ExchangeTab } from './exchange';
import { canExchange, isWanted } from './exchangeRows';

@ActDecorator(EATYE.Act38)
export class TabExchangeAct extends ActHandler {
  override viewName = 'ActTabExchangeView';
  override readonly dotFollows = 'items';
  override hooks = {
    redDotCheck: (id: number) => exchangeTabs(id).some(({ offers }) => canExchangeInTab(id, offers)),
  };
}

export const exchangeTabs = (id: number): { offers: readonly ExchangeOffer[]; caption: string }[] =>
  listOf(ActModule.Ins.getInfo<readonly ExchangeTab[]>(id)?.config).map(tab => ({
    offers: listOf(tab[0]),
    caption: String(tab.at(-1)),
  }));

/** Offers whose title is empty have no dot. */
export const canExchangeInTab = (id: number, offers: readonly ExchangeOffer[]): boolean =>
  canExchange(
    id,
    offers.filter(offer => isWanted(offer) && !['', '0'].includes(String(offer[4] ?? '-').trim())),
  );
