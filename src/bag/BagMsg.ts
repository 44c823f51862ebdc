import { type Decoded, i64, list, message } from '../net/message/message';
import { ask, serverModule } from '../net/message/serverModule';

export const BagItem = message({
  /** In `ItemTable`. */
  code: i64(1),
  num: i64(2),
  dt: i64(3),
  /** Server seconds; 0 never expires. Items of one code with different times are kept apart. */
  expireAt: i64(4),
  lv: i64(5),
});
export interface BagItem extends Decoded<typeof BagItem> {}

/** Server module 3: the bag. */
export const BagMsg = serverModule(3, {
  bagList: ask(2, {}, { items: list(2, BagItem) }),
});
