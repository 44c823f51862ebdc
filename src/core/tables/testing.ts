import { onTestFinished } from 'vitest';
import type { DataTable } from './defineTable';

/** For this test the table has these rows only, each given by its cells. */
export function fill(table: DataTable, ...rows: (string | number)[][]): void {
  table.parse(['', '', '', '', ...rows.map(row => row.join('\t'))].join('\r\n'));
  onTestFinished(() => table.parse(''));
}
