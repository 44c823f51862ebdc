import type { Thing } from '../../../bag/item/ItemTable';

export interface DailyGift {
  g_id: number;
  /** Its goods. The gift without any is free. */
  s_id?: number;
  name?: string;
  rewards: readonly Thing[];
}

export interface FreeGiftConfig {
  t_gifts: readonly DailyGift[];
  t_const: {
    /** Whoever has bought this gift … */
    specialId: number;
    /** … gets these for nothing, for some days. */
    freeIds: readonly number[];
  };
}

export interface FreeGiftData {
  /** Ids of what was claimed or bought today. */
  giftMap?: readonly number[];
  /** With today. */
  freeDays?: number;
}

export interface FreeGiftClaim {
  giftId: number;
}
