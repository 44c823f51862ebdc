import type { Thing } from '../../bag/item/ItemTable';
import { json, num, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** 称号: what players may call themselves. */
export const TitleTable = defineTable('TitleTable', {
  code: num,
  name: text,
  /** For all heroes, as long as the player has the title. */
  attrs: json<readonly (readonly [id: number, value: number])[]>(),
  /** What it costs; empty for those that come by other ways. */
  consume: json<readonly Thing[]>(),
  quality: num,
  /** In `GetWayTable`; 0 is none. */
  getWay: num,
  /** The name of an icon. */
  titleIcon: text,
  /** What the skeleton plays. One without a skeleton is a picture. */
  titleAnim: text,
  titleSpine: text,
});
export type TitleRow = RowOf<typeof TitleTable>;
