import { bool, type Decoded, map, message, text, u32, u64 } from '../message/message';

export const Equip = message({
  uuid: text(1),
  /** One for each part of the equipment, in `EquipPartTable`. */
  code: u32(2),
  level: u32(3),
  /** 品阶 */
  sectionLevel: u32(4),
  attrs: map(5, u32, u64),
  power: u64(7),
  pos: u32(8),
  /** Who wears it. */
  heroUuid: text(10),
  refUuid: text(11),
  /** Its level comes from the altar, not from strengthening. */
  isAltar: bool(12),
});
export interface Equip extends Decoded<typeof Equip> {}
