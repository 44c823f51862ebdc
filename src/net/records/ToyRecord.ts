import { bool, type Decoded, list, map, message, text, u32, u64 } from '../message/message';

/** One of the random attributes of a treasure. */
export const ToyAttrEntry = message({
  /** Reforging leaves it as it is. */
  isLock: bool(1),
  /** In `ToyExtTable`. */
  entryId: u32(2),
  attrValue: u64(3),
});
export interface ToyAttrEntry extends Decoded<typeof ToyAttrEntry> {}

/** A treasure. Plain ones of a kind share one record. */
export const ToyRecord = message({
  uuid: text(1),
  /** In `ToyTable`. */
  code: u32(2),
  /** Of soul casting, as are the stars: its breakthroughs. */
  level: u32(3),
  exp: u64(4),
  stars: u32(5),
  attrs: map(7, u32, u64),
  /** Who wears it. */
  heroUuid: text(8),
  num: u32(9),
  power: u64(10),
  /** Of a copy in a line-up: the player's own treasure. */
  sourceUuid: text(11),
  linkedCodes: list(12, message({ code: u32(1) })),
  /** Untouched so far: it may serve as material. */
  fresh: bool(13),
  flagB: bool(14),
  extraCount: u32(15),
  /** By slot, from 1. */
  randomAttrs: map(16, u32, ToyAttrEntry),
});
export interface ToyRecord extends Decoded<typeof ToyRecord> {}
