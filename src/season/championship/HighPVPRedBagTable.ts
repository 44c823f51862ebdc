import type { Thing } from '../../bag/item/ItemTable';
import { json, unread } from '../../core/tables/columns';
import { defineListTable } from '../../core/tables/defineTable';

/** One of the things that a red packet may hold. */
type RedPacketContent = readonly [things: readonly Thing[], ...more: unknown[]];

/** What red packets hold. Only the first row counts. */
export const HighPVPRedBagTable = defineListTable('HighPVPRedBagTable', {
  id: unread(5),
  /** The last one lists what there is; the others are the server's. */
  groups: json<readonly unknown[]>(),
});

export function redPacketThings(): Thing[] {
  const groups = HighPVPRedBagTable.store.valueAt(0)?.groups;
  const contents = (groups?.at(-1) ?? []) as readonly RedPacketContent[];
  return contents.flatMap(([things]) => things);
}
