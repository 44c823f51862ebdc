import { num, text } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';

/** How activities are listed. The texts are JSON lists, of which the first element counts. */
export const ActEntryTable = defineTable('ActEntryTable', {
  id: num,
  /** Of its tab in the hall. */
  img_icon: text,
  /** The name of the activity as a picture. */
  img_title: text,
  img_bg: text,
  img_item: text,
  des: text,
  /** The lowest comes first. */
  priority: num,
  /** Not 0: it stands in a hall. */
  inList: num,
  /** In which one: an `ActOpenKind`. */
  entrance: num,
  des_title: text,
  angle: num,
});
export type ActEntry = RowOf<typeof ActEntryTable>;
