import { bool, type Decoded, map, message, text, u32, u64 } from '../message/message';

/** A spirit that was fished. */
export const Fish = message({
  uuid: text(1),
  /** In `SpiritTable`. */
  code: u64(2),
  attrs: map(3, u32, u64),
  /** Hundredths of a year. */
  age: u32(4),
  /** Older than all of its kind that the player had before. */
  isNewRecord: bool(5),
  marked: bool(6),
  dt: u64(7),
  num: u32(8),
  pos: u32(9),
  /** Of a copy in a line-up: who wears it, and the player's own spirit. */
  heroUuid: text(10),
  sourceUuid: text(11),
});
export interface Fish extends Decoded<typeof Fish> {}
