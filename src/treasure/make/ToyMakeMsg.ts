import { type Decoded, list, message, one, u32, u64 } from '../../net/message/message';
import { ask, query, serverModule } from '../../net/message/serverModule';
import { SCost, SReward } from '../../net/records/SReward';

/** The two ways to make treasures. Each has an item of its own that it takes. */
export enum ToyMakeType {
  Normal = 1,
  Advanced = 2,
}

export const ToyMakeInfo = message({
  code: u32<ToyMakeType>(1),
  points: u32(2),
  /** Rows of `ToyMakePointTable` whose reward the player has had. */
  claimedCodes: list(3, u32),
  /** Above 0: the next treasure is free. */
  cTimes: u32(4),
  /** Server seconds: from then on the player waits for the next free one. */
  lastFreeTime: u64(5),
  /** Made so far. */
  hTimes: u32(6),
});
export interface ToyMakeInfo extends Decoded<typeof ToyMakeInfo> {}

/** `bingo` has a row of `ToyMakePoolTable` for each treasure that was made. `reward` is what it comes to. */
export const ToyMakeR = message({
  err: u32(1),
  reward: one(2, SReward),
  cost: one(3, SCost),
  bingo: list(4, u32),
  makeInfo: one(5, ToyMakeInfo),
});
export interface ToyMakeR extends Decoded<typeof ToyMakeR> {}

/** Server module 67: the furnace in which treasures are made. */
export const ToyMakeMsg = serverModule(67, {
  getInfo: query(2, { makeType: u32<ToyMakeType>(1) }, { infos: list(2, ToyMakeInfo) }),
  make: ask(4, { makeType: u32<ToyMakeType>(1), times: u32(2) }, ToyMakeR, { once: true }),
  /** For the points of that type. `code` is 0: the server knows which reward is next. */
  claimPoints: ask(
    6,
    { makeType: u32<ToyMakeType>(1), code: u32(2) },
    { reward: one(2, SReward), makeInfo: one(3, ToyMakeInfo) },
  ),
});
