import { type Column, num, text, type UnreadColumns } from './columns';
import { KeyType, type TableKey } from './TableKey';
import { type TableSchema, TableStore } from './TableStore';
import type { TableView } from './TableView';

export interface DataTable<Row extends object = object> {
  readonly name: string;
  /** Reads whatever has not been read yet. */
  readonly store: TableView<Row>;
  get(key: TableKey): Row | undefined;
  /** Takes the text of the table, as it was received. */
  parse(text: string): void;
}

/** `type HeroRow = RowOf<typeof HeroTable>` */
export type RowOf<Table> = Table extends DataTable<infer Row> ? Row : never;

type Columns = Readonly<Record<string, Column | UnreadColumns>>;

type Fields<C extends Columns> = {
  readonly [Name in keyof C as C[Name] extends Column ? Name : never]: C[Name] extends Column<infer T> ? T : never;
};

const tables = new Map<string, DataTable>();

/**
 * Declares a data table by its columns, in the order of the file. The first one is the key: a `text`, else a number.
 *
 *     export const GetWayTable = defineTable('GetWayTable', { id: num, name: text, desc: text, fid: num });
 *     GetWayTable.get(12)?.desc
 *
 * Columns that nobody needs are `unread`, under any name; behind the last one that somebody needs they are left out.
 * Numbers that are 0 stand behind the row: `row.fid` reads them, a copy by `{ ...row }` or JSON loses them.
 */
export function defineTable<C extends Columns>(name: string, columns: C): DataTable<Fields<C>> {
  return createTable(name, columns, false);
}

/** A table whose rows have no key of their own: `get` takes their position. */
export function defineListTable<C extends Columns>(name: string, columns: C): DataTable<Fields<C>> {
  return createTable(name, columns, true);
}

/** The table whose text came under that name. */
export function tableByName(name: string): DataTable | undefined {
  return tables.get(name);
}

export function definedTables(): readonly DataTable[] {
  return [...tables.values()];
}

function createTable<Row extends object>(name: string, columns: Columns, islist: boolean): DataTable<Row> {
  if (tables.has(name) && !import.meta.hot) throw new Error(`Two tables are called ${name}`);
  const tys: { nm: string; ty: Column; at: number }[] = [];
  let at = 0;
  for (const [nm, ty] of Object.entries(columns)) {
    if (ty.read) tys.push({ nm, ty, at });
    at += ty.width;
  }
  const schema: TableSchema<Row> = {
    name,
    tys,
    islist,
    keyTy: Object.values(columns)[0] === text ? KeyType.Text : KeyType.Number,
    defaults: Object.fromEntries(tys.filter(({ ty }) => ty === num).map(({ nm }) => [nm, 0])),
    oriStr: '',
    keys: [],
    datas: new Map(),
  };
  const table: DataTable<Row> = {
    name,
    get store() {
      return TableStore.store(schema);
    },
    get: key => TableStore.get(key, schema),
    parse: received => TableStore.parse(received, schema),
  };
  tables.set(name, table);
  return table;
}
