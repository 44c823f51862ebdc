import { type Decoded, i64, list, message, text, u32 } from '../message/message';

/** So many of something that has no data of its own: a currency, an experience, an item. */
export const SEntity = message({
  /** `EntityType` */
  kind: i64(1),
  /** A row in the table of that kind. */
  code: i64(2),
  num: i64(3),
  /** Server seconds; 0 never expires. */
  expireAt: i64(4),
  lv: i64(5),
});
export interface SEntity extends Decoded<typeof SEntity> {}

export const EntityList = message({ entities: list(1, SEntity) });
export interface EntityList extends Decoded<typeof EntityList> {}

/** So many out of the player's stack with this uuid. */
export const UuidNum = message({ uuid: text(1), num: u32(2) });
export interface UuidNum extends Decoded<typeof UuidNum> {}

export const CodeNum = message({ code: u32(1), num: u32(2) });
export interface CodeNum extends Decoded<typeof CodeNum> {}
