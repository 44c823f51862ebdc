import { type Decoded, message, one, text, u32, u64 } from '../message/message';
import { GuildBrief } from './GuildBrief';
import { PlayerBrief } from './PlayerBrief';
import { Team } from './Team';

/** A place in a ranking, of a player or of a guild. */
export const RankEntry = message({
  /** 0 is not ranked. */
  rank: u32(1),
  /** What the ranking compares. */
  key: u64(2),
  playerBaseInfo: one(3, PlayerBrief),
  guildBrief: one(4, GuildBrief),
  /** Means something else in each ranking; mostly JSON. */
  additionInfo: text(5),
});
export interface RankEntry extends Decoded<typeof RankEntry> {}

export const TeamRankEntry = message({ rank: u32(1), key: u64(2), team: one(3, Team) });
export interface TeamRankEntry extends Decoded<typeof TeamRankEntry> {}
