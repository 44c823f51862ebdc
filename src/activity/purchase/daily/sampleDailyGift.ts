import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import type { DailyGiftConfig, DailyGiftData } from './dailyGifts';

/** It is the second day. */
export function sampleDailyGift(actId: number, gift: DailyGiftConfig, isBuy = false): ActArgs {
  samplePrices();
  return sampleAct(actId, gift, { isBuy, received: isBuy ? [1] : [] } satisfies DailyGiftData);
}
