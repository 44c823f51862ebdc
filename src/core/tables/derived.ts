import type { DataTable } from './defineTable';
import type { TableView } from './TableView';

/**
 * What is worked out of all rows of a table: once, and anew when the table has been received anew.
 *
 *     const kinds = derived(HeroTable, rows => new Set(rows.getValues().toArray().map(row => row.heroKind)));
 *     kinds().has(401)
 */
export function derived<Row extends object, T>(table: DataTable<Row>, work: (rows: TableView<Row>) => T): () => T {
  let known: { rows: TableView<Row>; result: T } | undefined;
  return () => {
    const rows = table.store;
    if (known?.rows !== rows) known = { rows, result: work(rows) };
    return known.result;
  };
}
