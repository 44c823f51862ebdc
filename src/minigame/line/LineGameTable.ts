import { json, num, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** A place in the grid of dots, 10 × 10. */
export type GridPoint = readonly [column: number, row: number];
export type Edge = readonly [from: GridPoint, to: GridPoint];

/** The figures. */
export const LineGameTable = defineTable('LineGameTable', {
  /** The level. */
  id: num,
  kind: unread(),
  /** Moves the figure by so many columns, and as many rows. */
  offset: json<readonly [number, number]>(),
  /** In an order in which they can be drawn. */
  edges: json<readonly Edge[]>(),
});
