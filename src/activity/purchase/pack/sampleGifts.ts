import { TimeMgr } from '../../../core/time/TimeMgr';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import { giftRows } from './giftRows';
import type { LimitedGiftConfig, LimitedGiftData } from './limitedGifts';
import type { GiftData } from './tabGifts';

export function sampleGifts(actId: number, rows = giftRows): ActArgs {
  samplePrices();
  const now = TimeMgr.Ins.serverTime();
  const giftL = rows.map(([code], i) => [code, now + (i + 1) * 40_000] as const);
  return sampleAct(actId, rows, { giftL } satisfies GiftData);
}

export function sampleLimitedGifts(actId: number): ActArgs {
  samplePrices();
  const config: LimitedGiftConfig = [0, 0, 0, 0, 0, giftRows];
  const st = TimeMgr.Ins.serverTime() - 3600;
  const giftL = giftRows.map(([code]) => ({ code, st, dua: code * 20_000, times: 0 }));
  return sampleAct(actId, config, { giftL } satisfies LimitedGiftData);
}
