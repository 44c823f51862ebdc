import { bool, type Decoded, i32, map, message, text, u32, u64 } from '../message/message';

export const MagicEntry = message({
  /** The trait, in `MagicGrowthTable`; 0 is none. */
  id: u64(1),
  /** Stars */
  level: u32(2),
  /** The trait shows. */
  traitOn: bool(3),
});
export interface MagicEntry extends Decoded<typeof MagicEntry> {}

/** A divine weapon. Those that only serve as material share one record. */
export const Magical = message({
  uuid: text(1),
  /** In `MagicTable`. */
  code: u64(2),
  level: u32(3),
  /** Who wears it. */
  heroUuid: text(4),
  /** By position, 1 to 4. */
  entry: map(5, u32, MagicEntry),
  star: u32(6),
  /** Never grown: it may serve as material. */
  fresh: bool(7),
  /** Within the level. */
  exp: u64(8),
  num: u32(9),
  /** Of a copy in a line-up: the player's own weapon. */
  sourceUuid: text(10),
  soulLevel: i32(11),
  /** Breakthroughs of soul casting, five a realm. */
  soulSection: i32(12),
  soulRealm: i32(13),
});
export interface Magical extends Decoded<typeof Magical> {}
