import { type Decoded, i32, list, message, one, text, u32, u64 } from '../net/message/message';
import { ask, push, query, serverModule } from '../net/message/serverModule';
import { EntityList, UuidNum } from '../net/records/SEntity';
import { SCost, SReward } from '../net/records/SReward';
import { ToyRecord } from '../net/records/ToyRecord';

/** A treasure that the player has had. */
export const ToyHandbookEntry = message({ code: u32(1), num: u32(2), dt: u64(3) });
export interface ToyHandbookEntry extends Decoded<typeof ToyHandbookEntry> {}

export const ToyHandbookRecord = message({
  activatedCodes: list(1, u64),
  /** All points of the handbook, not only those of treasures. */
  starExp: u32(2),
});
export interface ToyHandbookRecord extends Decoded<typeof ToyHandbookRecord> {}

/** Of a random attribute, from 1. */
const SlotRef = message({ slot: u32(1) });

const toy = { uuid: text(1) };
const worn = { ...toy, heroUuid: text(2) };
const toys = { toys: list(2, ToyRecord) };
const paid = { ...toys, cost: one(3, SCost) };

/** Server module 25. Answers bring each treasure that has changed, with `num` 0 for those that are gone. */
export const ToyMsg = serverModule(25, {
  toyList: query(1, {}, { ...toys, entries: list(3, ToyHandbookEntry), handbook: one(4, ToyHandbookRecord) }),
  wear: ask(3, worn, toys),
  takeOff: ask(5, worn, toys),
  changed: push(7, { toys: list(1, ToyRecord) }),
  handbookPush: push(9, { entries: list(1, ToyHandbookEntry) }),
  upStar: ask(11, toy, { ...paid, reward: one(4, SReward) }),
  activateHandbook: ask(18, { code: u64(1) }, { reward: one(2, SReward), handbook: one(3, ToyHandbookRecord) }),

  // Random attributes
  reforge: ask(25, { ...toy, lockSlots: list(2, SlotRef) }, paid, { once: true }),
  exchange: ask(27, { uuidLeft: text(1), uuidRight: text(2), slotExchange: list(3, SlotRef) }, paid, { once: true }),
  clearAttrs: ask(29, toy, toys),
  refine: ask(31, { ...toy, slotId: i32(2) }, paid),

  // Soul casting
  reset: ask(13, toy, { cost: one(2, SCost), reward: one(3, SReward), toys: list(4, ToyRecord) }),
  resetPreview: query(15, toy, { refundList: one(3, EntityList) }),
  soulLevelUp: ask(20, toy, paid),
  soulBreak: ask(
    22,
    { ...toy, uuidInfos: list(2, UuidNum) },
    { cost: one(2, SCost), toys: list(3, ToyRecord) },
    { once: true },
  ),
});
