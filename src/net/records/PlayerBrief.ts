import { type Decoded, i32, i64, list, message, one, text, u32, u64 } from '../message/message';
import { GuildBrief } from './GuildBrief';

/** A player as others see them. */
export const PlayerBrief = message({
  roleId: i64(1),
  name: text(2),
  /** Server seconds of the last logout; 0 is online. */
  offlineDt: i64(3),
  power: u64(4),
  /** The name of an icon, or a web address. */
  avatar: text(5),
  level: i64(7),
  vipLevel: i64(8),
  serverId: i32(9),
  serverName: text(10),
  guild: one(11, GuildBrief),
  /** In `HeadFrameTable`. */
  frame: text(12),
  uuid: text(13),
  /** In `TitleTable`; 0 is none. */
  title: u32(14),
  serverNo: i32(15),
  /** The last stage of the adventure that was passed. */
  stage: u32(19),
  /** Of the summoner. */
  skinId: u32(21),
});
export interface PlayerBrief extends Decoded<typeof PlayerBrief> {}

/** The player's counters by `CurrencyType`, from 1. */
export const CounterList = message({ currencies: list(1, i64) });
export interface CounterList extends Decoded<typeof CounterList> {}

export const TagRecord = message({ type: u32(1), code: u32(2), extra: text(3) });
export interface TagRecord extends Decoded<typeof TagRecord> {}
