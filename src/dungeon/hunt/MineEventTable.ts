import type { Thing } from '../../bag/item/ItemTable';
import { json, num, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';
import type { MineCellKind } from './MineClearanceEnum';

/** A unit of `UnitAttrTable`, and 1 for the boss among them. */
type Monster = readonly [unit: number, isBoss: number];

/** What cells of the tomb hold. */
export const MineEventTable = defineTable('MineEventTable', {
  id: num,
  kind: num,
  content: json<readonly [monsters: readonly Monster[], _: unknown, rewards: readonly Thing[]]>(),
  _: unread(3),
});

export const kindOfEvent = (eventId: number): MineCellKind => MineEventTable.get(eventId)?.kind ?? 0;
