import { type Decoded, list, message, one, text, u32 } from '../../net/message/message';
import { ask, query, serverModule } from '../../net/message/serverModule';
import { SReward } from '../../net/records/SReward';

/** A level that the player has passed. */
export const MiniGameRecord = message({
  levelNo: u32(1),
  /** The best one, in seconds. */
  useTime: u32(2),
  kind: u32(3),
});
export interface MiniGameRecord extends Decoded<typeof MiniGameRecord> {}

const MiniGameKindRecords = message({ kind: u32(1), levelRecords: list(2, MiniGameRecord) });
export interface MiniGameKindRecords extends Decoded<typeof MiniGameKindRecords> {}

const MiniGameRankRole = message({ roleId: u32(1), roleName: text(2), avatar: text(3), frame: text(4) });

export const MiniGameRankEntry = message({ rankNo: u32(1), info: one(2, MiniGameRankRole), useTime: u32(3) });
export interface MiniGameRankEntry extends Decoded<typeof MiniGameRankEntry> {}

/** Server module 87: which levels of the hall's games the player has passed, and who was the quickest. */
export const MiniGameRecordMsg = serverModule(87, {
  /** Of all games, with 0 for the kind. */
  getRecords: query(3, { kind: u32(1) }, { records: list(2, MiniGameKindRecords) }),
  /** A victory. Only the first one in a level brings a reward. */
  report: ask(
    5,
    { kind: u32(1), levelNo: u32(2), useTime: u32(3) },
    { reward: one(2, SReward) },
    { handleErrors: true },
  ),
  getRank: query(9, { kind: u32(1), level: u32(2) }, { rankEntries: list(2, MiniGameRankEntry) }),
});
