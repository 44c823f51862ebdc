import { json, num, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** Announcements of functions that open soon or have just opened. */
export const FunctionNoticeTable = defineTable('FunctionNoticeTable', {
  id: num,
  /** In `FunctionOpenTable`. */
  fid: num,
  pic: text,
  /**
   * One for each of the `views`: where the picture flies to, "view#member#mode#child". Mode 2 means the member's node,
   * 3 the member's child of that index.
   */
  flyTargets: json<readonly string[]>(),
  /** The main screens that show the notice. */
  views: json<readonly string[]>(),
  isOpen: num,
  name: text,
  desc: text,
});

export type FunctionNoticeRow = RowOf<typeof FunctionNoticeTable>;
