import { TimeMgr } from '../../../core/time/TimeMgr';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import { giftRows } from './giftRows';
import type { GiftData } from './tabGifts';

export function sampleGifts(actId: number, rows = giftRows): ActArgs {
  samplePrices();
  const now = TimeMgr.Ins.serverTime();
  const giftL = rows.map(([code], i) => [code, now + (i + 1) * 40_000] as const);
  return sampleAct(actId, rows, { giftL } satisfies GiftData);
}
