import type { Thing } from '../../src/bag/item/ItemTable';
import { ConfigTable } from '../../src/core/tables/ConfigTable';
import type { DataTable } from '../../src/core/tables/defineTable';
import type { TableKey } from '../../src/core/tables/TableKey';
import { tableText } from './packTables';

/** The client's own table, which takes the rows that it would be sent: `filled(ItemTable).get(30000001)`. */
export function filled<Row extends object>(table: DataTable<Row>): DataTable<Row> {
  if (!table.store.length) table.parse(tableText(table.name));
  return table;
}

/** One of the game's global values, a number or JSON: `settingOf<Thing[]>('duelCost')`. */
export const settingOf = <T = number>(key: string): T => JSON.parse(filled(ConfigTable).get(key)!.param);

/**
 * What a cell of `rewards` or `costs` names: `thingsIn(RiskStageTable, 3, 'rewards')`. In the client's rows they are
 * icons, which the world doesn't have.
 */
export function thingsIn<Row extends object>({ name }: DataTable<Row>, key: TableKey, column: keyof Row): Thing[] {
  const [columns = [], ...rows] = tableText(name)
    .split('\r\n')
    .map(row => row.split('\t'));
  const cell = rows.find(([id]) => id === `${key}`)?.[columns.indexOf(String(column))];
  return cell ? JSON.parse(cell) : [];
}
