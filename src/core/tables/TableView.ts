import { List } from '../collections/List';
import { KeyType, type TableKey, tableKey } from './TableKey';
import type { TableSchema } from './TableStore';

/**
 * All rows of a table at once. By position it reads them in the file's order, a key that stands on two lines twice;
 * `forEach` and `foreach` go by ascending key. `view[5]` is the row with key 5, in a list table the one at position 5.
 */
export class TableView<Row extends object> {
  readonly [key: number]: Row;
  private readonly keys: readonly TableKey[];
  private readonly rows: ReadonlyMap<TableKey, Row>;
  private readonly sorted: readonly TableKey[];
  private readonly islist: boolean;
  private readonly keyTy: KeyType;
  private values?: List<Row>;

  constructor({ keys, datas, islist, keyTy }: TableSchema<Row>) {
    this.keys = keys;
    this.rows = datas;
    this.islist = islist;
    this.keyTy = keyTy;
    this.sorted = [...datas.keys()];
    if (islist || keyTy === KeyType.Number) {
      this.sorted = (this.sorted as number[]).sort((a, b) => a - b);
      for (const [key, row] of datas) (this as Record<TableKey, unknown>)[key] = row;
    }
  }

  get length(): number {
    return this.keys.length;
  }

  get(index: number): Row | undefined {
    return this.rows.get(this.islist ? index : this.keys[index]!);
  }

  valueAt(index: number): Row | undefined {
    return this.get(index);
  }

  /** In a list table by position. */
  getByKey(key: TableKey): Row | undefined {
    return this.rows.get(tableKey(key, this.islist ? KeyType.Number : this.keyTy));
  }

  keyAt(index: number): TableKey | undefined {
    return this.keys[index];
  }

  indexOfKey(key: TableKey): number {
    return this.keys.indexOf(tableKey(key, this.keyTy));
  }

  contains(key: TableKey): boolean {
    return this.indexOfKey(key) >= 0;
  }

  getKeys(): readonly TableKey[] {
    return this.keys;
  }

  /** Always the same list. */
  getValues(): List<Row> {
    this.values ??= new List<Row>().addRange(this.keys.map((_, i) => this.get(i)!));
    return this.values;
  }

  find(test?: (row: Row) => unknown): Row | undefined {
    return test && this.get(this.findIndex(test));
  }

  findIndex(test: (row: Row) => unknown): number {
    return this.keys.findIndex((_, i) => test(this.get(i)!));
  }

  forEach(visit: (row: Row) => void): void {
    for (const key of this.sorted) visit(this.rows.get(key)!);
  }

  foreach(visit: (key: number, row: Row, index: number) => void): void {
    this.sorted.forEach((key, i) => {
      visit(Number(key), this.rows.get(key)!, i);
    });
  }
}
