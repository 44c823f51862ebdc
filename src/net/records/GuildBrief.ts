import { bool, type Decoded, i32, i64, message, one, text, u32, u64 } from '../message/message';

/** Who may enter a guild. */
export const JoinSetting = message({
  minPower: u64(1),
  /** Nobody has to agree. */
  freeJoin: bool(2),
  minLevel: u32(3),
});
export interface JoinSetting extends Decoded<typeof JoinSetting> {}

export const GuildBrief = message({
  id: u32(1),
  name: text(2),
  flagIcon: text(3),
  power: u64(4),
  level: u32(5),
  serverId: i32(6),
  serverName: text(7),
  /** Members */
  num: u32(8),
  notice: text(9),
  extraId: i64(10),
  extraName: text(11),
  flagBg: text(12),
  joinSetting: one(13, JoinSetting),
  extraText: text(14),
  serverNo: i32(15),
});
export interface GuildBrief extends Decoded<typeof GuildBrief> {}
