import { type Decoded, map, message, text, u32, u64 } from '../message/message';

/** A stack of equal runes. */
export const Rune = message({
  uuid: text(1),
  /** In `RuneTable`. */
  code: u64(2),
  level: u32(3),
  /** Who wears it, in which slot: 1 to 27. */
  heroUuid: text(4),
  attrs: map(5, u32, u64),
  pos: u32(6),
  num: u64(7),
  /** Of a copy in a line-up: the player's own rune. */
  sourceUuid: text(8),
  /** Chosen when it was composed. */
  extraAttrs: map(9, u32, u64),
});
export interface Rune extends Decoded<typeof Rune> {}
