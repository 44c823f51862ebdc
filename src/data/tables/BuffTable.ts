import { json, num, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

export const BuffTable = defineTable('BuffTable', {
  id: num,
  /** `BuffKind`: selects the handler. */
  kind: num,
  /** Per mille */
  chance: num,
  /** What it means is up to the handler; mostly per mille. */
  amount: num,
  /** Rounds; 0 lasts until it is removed. */
  duration: num,
  _: unread(3),
  /** What they mean is up to the handler. */
  argList: json<(number | number[])[]>(),
});
export type BuffRow = RowOf<typeof BuffTable>;
