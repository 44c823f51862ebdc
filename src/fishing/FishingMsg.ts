import { type Decoded, i32, list, map, message, one, text, u32, u64 } from '../net/message/message';
import { ask, push, query, serverModule } from '../net/message/serverModule';
import { Fish } from '../net/records/Fish';
import { SCost, SReward } from '../net/records/SReward';
import type { CatchOutcome, RerollPayKind } from './FishingEnum';

/** An attribute of a tackle piece that came by chance. */
export const TackleAttr = message({
  /** How good it is, in `FishingRerollAttrTable`. */
  code: u32(1),
  /** `FishingAttr` */
  kind: u32(2),
  value: u32(3),
});
export interface TackleAttr extends Decoded<typeof TackleAttr> {}

export const TackleInfo = message({
  /** In `TackleTable`. */
  code: u32(1),
  level: u32(2),
  attrs: list(3, TackleAttr),
  /** Could take the place of `attrs`. */
  newAttrs: list(4, TackleAttr),
});
export interface TackleInfo extends Decoded<typeof TackleInfo> {}

export const FishingInfo = message({
  /** The island, in `FishingIslandTable`. */
  sceneId: u32(1),
  /** 魂力 */
  power: i32(2),
  /** Server seconds when the last point came by itself. */
  lastPowerTime: u32(3),
  bait: u32(4),
  /** Caught, and waiting for what the player does with it. */
  fish: one(5, Fish),
  /** Of the player's soul jar; heroes have their own. */
  level: u32(6),
  /** In `FishingSetTable`. */
  activatedSets: list(7, u32),
  masterLevel: u32(8),
  masterExp: u32(9),
  castCount: u32(10),
  claimedIslands: list(11, u32),
  /** The levels of the soul master whose tasks are done and over. */
  brokenLevels: list(12, u32),
});
export interface FishingInfo extends Decoded<typeof FishingInfo> {}

/** Of each spirit that was ever caught. */
export const HandbookEntry = message({
  code: u32(1),
  num: u32(2),
  /** The highest age. */
  maxSize: u64(3),
  attrs: map(4, u32, u64),
});
export interface HandbookEntry extends Decoded<typeof HandbookEntry> {}

const PowerState = message({ power: i32(1), lastPowerTime: u32(2) });

const code = { code: u32(1) };
const info = { err: i32(1), info: one(2, FishingInfo) };
const tackle = { err: i32(1), tackle: one(2, TackleInfo) };
const paidTackle = { ...tackle, cost: one(3, SCost) };

/** Server module 84: soul fishing. */
export const FishingMsg = serverModule(84, {
  getInfo: query(5, {}, { ...info, tackles: list(3, TackleInfo) }),
  getHandbook: query(7, {}, { err: i32(1), entries: list(2, HandbookEntry) }),
  /** All spirits that the player holds. */
  getSpirits: query(34, {}, { err: i32(1), spirits: list(2, Fish) }),
  getPower: query(44, {}, { err: u32(1), power: i32(2), lastPowerTime: u32(3) }),
  powerPush: push(33, { power: u32(1), lastPowerTime: u32(2) }),
  buyPower: ask(38, { num: u32(1) }, { err: u32(1), powerState: one(2, PowerState), cost: one(3, SCost) }),

  /** `time`: the seconds until the player sees what has come of it. */
  fishing: ask(
    13,
    {},
    {
      err: u32(1),
      info: one(2, FishingInfo),
      time: u32(3),
      outcome: u32<CatchOutcome>(4),
      entry: one(5, HandbookEntry),
      cost: one(6, SCost),
    },
    { once: true, handleErrors: true },
  ),
  useBait: ask(11, code, { err: u32(1), info: one(2, FishingInfo) }),
  changeIsland: ask(25, code, info),
  /** JSON: a `CatchRecord`. */
  fishingLog: push(29, { info: text(1) }),
  masterExp: push(32, { masterLevel: u32(1), masterExp: u32(2) }),
  masterBreak: ask(42, {}, { err: u32(1), info: one(2, FishingInfo) }),

  /** The one that was just caught, or one out of the bag. */
  sellFish: ask(
    15,
    { uuid: text(1), quality: u32(2) },
    { err: u32(1), info: one(2, FishingInfo), reward: one(3, SReward), removed: list(4, text) },
  ),
  keepFish: ask(17, {}, { err: u32(1), info: one(2, FishingInfo), spirits: list(3, Fish) }),
  bountySubmit: ask(27, { uuid: text(1) }, info),
  spiritsUpdate: push(36, { removed: list(1, text), spirits: list(2, Fish) }),

  tackleUpLevel: ask(19, code, paidTackle),
  tackleReroll: ask(21, { code: u32(1), payKind: u32<RerollPayKind>(2) }, paidTackle),
  tackleRerollSave: ask(23, code, tackle),

  activateSet: ask(30, code, info),
  claimIsland: ask(40, { island: u32(1) }, { err: i32(1), reward: one(2, SReward), claimedIslands: list(3, u32) }),
  /** Of the player's soul jar. */
  upLevel: ask(9, {}, { err: i32(1), cost: one(2, SCost), info: one(3, FishingInfo) }),
});

type Commands = typeof FishingMsg.commands;
/** What the server says to a cast. */
export interface CastAnswer extends Decoded<Commands['fishing']['in']['message']> {}
