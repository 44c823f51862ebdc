import type { SummonPoolType } from '../data/SummonPoolType';
import { type Decoded, i32, list, message } from '../net/message/message';
import { ask, serverModule } from '../net/message/serverModule';

/** One pool from which heroes are drawn. */
export const SummonInfo = message({
  /** `SummonPoolType` */
  kind: i32<SummonPoolType>(1),
  /** Above 0: the next draw is free. */
  freeTimes: i32(2),
  /** Server seconds; 0 when no free draw is on its way. */
  nextFreeTime: i32(3),
  /** Draws so far. */
  hTimes: i32(4),
  limitTimes: i32(6),
});
export interface SummonInfo extends Decoded<typeof SummonInfo> {}

/** Server module 9: drawing heroes. */
export const SummonMsg = serverModule(9, {
  summonGetAll: ask(10, {}, { infos: list(2, SummonInfo) }),
});
