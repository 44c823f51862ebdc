import type { Thing } from '../../bag/item/ItemTable';
import { json, num, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';
import type { MiniGameKind } from '../../data/MiniGameKind';

/** The levels of all games in the hall. */
export const MiniGameLevelTable = defineTable('MiniGameLevelTable', {
  key: num,
  /** `MiniGameKind` */
  kind: num,
  /** From 1. */
  level: num,
  /** For the first victory. */
  rewards: json<readonly Thing[]>(),
  param: unread(),
  /** Of the tile stack: its pictures, and how many tiles have each. */
  layout: json<readonly (readonly [picture: string, count: number])[]>(),
});
export type MiniGameLevelRow = RowOf<typeof MiniGameLevelTable>;

/** From the first to the last. */
export const levelsOf = (kind: MiniGameKind): MiniGameLevelRow[] =>
  MiniGameLevelTable.store
    .getValues()
    .toArray()
    .filter(row => row.kind === kind);
