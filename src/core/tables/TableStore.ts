import { Logger } from '../log/Logger';
import { type Column, num, ownText } from './columns';
import { KeyType, type TableKey, tableKey } from './TableKey';
import { TableView } from './TableView';

/** One table: its columns, and as much of its text as has been read. */
export interface TableSchema<Row extends object = object> {
  readonly name: string;
  /** The fields in the order of their columns, each with the position of its first cell. */
  readonly tys: readonly { nm: string; ty: Column; at: number }[];
  /** Rows go by position: 0, 1, 2 … */
  readonly islist: boolean;
  readonly keyTy: KeyType;
  /** A zero for each number field. Rows fall back on it, since most numbers of most tables are 0. */
  readonly defaults: object;
  /** The whole text, until somebody asks for a row. */
  oriStr: string;
  /** Of each line, in the file's order. */
  keys: TableKey[];
  /** The lines that nobody has asked for yet. */
  rawRows?: Map<TableKey, string>;
  datas: Map<TableKey, Row>;
  view?: TableView<Row>;
}

const HeaderLines = 4;

/** Keeps the texts of the data tables and reads a row when it is first asked for. */
export const TableStore = {
  /** Only keeps the text: hundreds of tables arrive at the login. */
  parse(text: string, schema: TableSchema): void {
    schema.oriStr = text;
    schema.keys = [];
    schema.rawRows = undefined;
    schema.datas = new Map();
    schema.view = undefined;
  },

  get<Row extends object>(key: TableKey, schema: TableSchema<Row>): Row | undefined {
    const id = tableKey(key, schema.islist ? KeyType.Number : schema.keyTy);
    const row = schema.datas.get(id);
    if (row) return row;
    const lines = linesOf(schema);
    const line = lines.get(id);
    if (line === undefined) return undefined;
    lines.delete(id);
    const fresh = TableStore.convertRow(line, schema);
    schema.datas.set(id, fresh);
    return fresh;
  },

  store<Row extends object>(schema: TableSchema<Row>): TableView<Row> {
    if (!schema.view) {
      for (const [id, line] of linesOf(schema)) schema.datas.set(id, TableStore.convertRow(line, schema));
      schema.rawRows!.clear();
      schema.view = new TableView(schema);
    }
    return schema.view;
  },

  /** The later of two lines with one key counts. */
  splitMap(text: string, keyTy: KeyType): [keys: TableKey[], lines: Map<TableKey, string>] {
    const keys: TableKey[] = [];
    const lines = new Map<TableKey, string>();
    for (const line of dataLines(text)) {
      if (line === '') continue;
      const key = keyOf(line, keyTy);
      keys.push(key);
      lines.set(key, line);
    }
    return [keys, lines];
  },

  /** An empty line is a row too. */
  splitList(text: string, keyTy: KeyType): [keys: TableKey[], lines: Map<TableKey, string>] {
    const lines = dataLines(text);
    return [lines.map(line => keyOf(line, keyTy)), new Map(lines.entries())];
  },

  /** A cell that can't be read counts as an empty one. */
  convertRow<Row extends object>(line: string, schema: TableSchema<Row>): Row {
    const cells = unquote(line).split('\t');
    const row: Record<string, unknown> = Object.create(schema.defaults);
    for (const { nm, ty, at } of schema.tys) {
      if (ty === num && cells[at] === '0') continue;
      try {
        row[nm] = ty.read(cells, at);
      } catch (error) {
        Logger.error(`${schema.name} ${cells[0]}: ${nm} can't be read from`, cells[at], error);
        row[nm] = ty.read(Array(at + ty.width).fill(''), at);
      }
    }
    return row as Row;
  },
};

function linesOf(schema: TableSchema): Map<TableKey, string> {
  if (!schema.rawRows) {
    const split = schema.islist ? TableStore.splitList : TableStore.splitMap;
    [schema.keys, schema.rawRows] = split(schema.oriStr, schema.keyTy);
    schema.oriStr = '';
  }
  return schema.rawRows;
}

const dataLines = (text: string) => text.split('\r\n').slice(HeaderLines);

function keyOf(line: string, keyTy: KeyType): TableKey {
  const end = line.indexOf('\t');
  const cell = end < 0 ? line : line.slice(0, end);
  return keyTy === KeyType.Number ? Number(cell) : ownText(unquote(cell));
}

/** The exporter puts cells with quotes into quotes and doubles those inside. */
function unquote(text: string): string {
  if (!text.includes('"')) return text;
  return text
    .replaceAll('""', '"')
    .replaceAll('"{', '{')
    .replaceAll('}"', '}')
    .replaceAll('"[', '[')
    .replaceAll(']"', ']');
}
