import { listOf } from '../../../core/base/readJson';
import { ActModule } from '../../ActModule';
import type { Pack } from './PackAct';
import { byEnd, type GiftRow } from './tabGifts';

/** Only the last part tells of packs. */
export type LimitedGiftConfig = readonly [unknown, unknown, unknown, unknown, unknown, rows: readonly GiftRow[]];

export interface LimitedGiftData {
  giftL?: readonly LimitedGift[];
}

interface LimitedGift {
  code: number;
  /** When it came, in server seconds, and for how many. */
  st: number;
  dua: number;
  /** How often it was bought. */
  times: number;
}

/** What the player has not bought. */
export function limitedGiftsOf(id: number): Pack[] {
  const rows = listOf(ActModule.Ins.getInfo<LimitedGiftConfig>(id)?.config?.[5]);
  return listOf(ActModule.Ins.getData<LimitedGiftData>(id)?.giftL)
    .flatMap(({ code, st, dua, times }) => {
      const row = rows.find(([id]) => id === code);
      return row && !times ? { code, end: st + dua, goodsId: row[1], rewards: row[3] } : [];
    })
    .sort(byEnd);
}
