import { type Decoded, i64, list, message, one, text, u32 } from '../net/message/message';
import { ask, serverModule } from '../net/message/serverModule';
import { CounterList, TagRecord } from '../net/records/PlayerBrief';

export const PayRecord = message({
  payValue: u32(1),
  /** JSON */
  record: text(2),
  payAmount: u32(3),
  payExtra: u32(4),
});
export interface PayRecord extends Decoded<typeof PayRecord> {}

export const VipState = message({
  vipLevel: i64(1),
  exp: i64(2),
  /** JSON: the gifts that were bought, by VIP level. */
  vipGifts: text(3),
  pay: one(4, PayRecord),
});
export interface VipState extends Decoded<typeof VipState> {}

export const RoleInfo = message({
  roleId: i64(1),
  name: text(2),
  level: i64(3),
  /** Within the level. */
  exp: i64(4),
  power: i64(5),
  createTime: i64(6),
  avatar: text(7),
  /** In `HeadFrameTable`. */
  frame: text(8),
  extList: list(9, TagRecord),
  extFlag1: u32(10),
  extFlag2: u32(11),
  boundPhone: text(12),
  bindStat: u32(13),
});
export interface RoleInfo extends Decoded<typeof RoleInfo> {}

/** Server module 5: the player's role. */
export const RoleMsg = serverModule(5, {
  roleQuery: ask(5, {}, { info: one(2, RoleInfo), counters: one(3, CounterList), vip: one(4, VipState) }),
});
