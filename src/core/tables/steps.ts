import type { DataTable } from './defineTable';
import { derived } from './derived';

/**
 * For tables that have many rows for each code, one for every step:
 *
 *     const levels = steps(MagicLevelTable, ({ level }) => level);
 *     levels.at(110000201, 5)
 */
export function steps<Row extends { code: number }>(table: DataTable<Row>, stepOf: (row: Row) => number) {
  const rows = derived(table, all => {
    const byCode = new Map<number, Map<number, Row>>();
    for (const row of all.getValues()) {
      byCode.set(row.code, (byCode.get(row.code) ?? new Map()).set(stepOf(row), row));
    }
    return byCode;
  });
  return { of: (code: number) => rows().get(code), at: (code: number, step: number) => rows().get(code)?.get(step) };
}
