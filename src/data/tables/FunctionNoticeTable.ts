import { num, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** Announcements of functions that open soon or have just opened. */
export const FunctionNoticeTable = defineTable('FunctionNoticeTable', {
  id: num,
  /** In `FunctionOpenTable`. */
  fid: num,
  pic: text,
  /**
   * JSON list beside `views`: where the picture flies to, "view#member#mode#child". Mode 2 means the member's node,
   * 3 the member's child of that index.
   */
  flyTargets: text,
  /** JSON list of the main screens that show the notice. */
  views: text,
  isOpen: num,
  name: text,
  desc: text,
});

export type FunctionNoticeRow = RowOf<typeof FunctionNoticeTable>;
