import { type Decoded, list, map, message, one, text, u32 } from '../net/message/message';
import { ask, push, query, serverModule } from '../net/message/serverModule';
import { SCost } from '../net/records/SReward';

export const EssenceSlot = message({
  /** Among the slots of its kind, from 1. */
  pos: u32(1),
  /** Of the spirit. */
  uuid: text(2),
});
export interface EssenceSlot extends Decoded<typeof EssenceSlot> {}

export const EssenceSlotList = message({ slots: list(1, EssenceSlot) });
export interface EssenceSlotList extends Decoded<typeof EssenceSlotList> {}

/** A hero's soul jar. */
export const HeroEssence = message({
  heroUuid: text(1),
  /** In `EssenceGearTable`. */
  level: u32(2),
  /** The levels whose break-through is done. */
  breakLevels: list(3, u32),
  /** By `SpiritKind`. */
  kinds: map(4, u32, EssenceSlotList),
});
export interface HeroEssence extends Decoded<typeof HeroEssence> {}

const hero = { heroUuid: text(1) };
const gearInfo = { err: u32(1), gearInfo: one(2, HeroEssence) };

/** Server module 86: the soul jars of the heroes. */
export const EssenceGearMsg = serverModule(86, {
  /** The break-through comes first where a level has one. */
  levelUp: ask(4, hero, { err: u32(1), cost: one(2, SCost), gearInfo: one(3, HeroEssence) }),
  /** What is in that place comes out. */
  wear: ask(6, { ...hero, fishUuid: text(2), pos: u32(3) }, gearInfo),
  getAll: query(8, {}, { err: u32(1), gearInfo: list(2, HeroEssence) }),
  takeOff: ask(10, { ...hero, fishUuid: text(2) }, gearInfo),
  gearPush: push(12, { gears: list(1, HeroEssence) }),
});
