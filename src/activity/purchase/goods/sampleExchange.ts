import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import type { ExchangeData } from './exchange';
import { giftOffers, marketOffers } from './sampleOffers';

/** One of them has been had as often as it may. */
export const sampleExchange = (actId: number, offers = [giftOffers[0], ...marketOffers.slice(1)]): ActArgs =>
  sampleAct(actId, offers, {
    received: [{ code: 2, times: 5 }],
  } satisfies ExchangeData);
