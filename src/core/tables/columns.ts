import { JsonUtil } from '../base/JsonUtil';
import { List } from '../collections/List';
import { entityCells } from './entityCells';
import { PointValue } from './PointValue';
import { RangeValue } from './RangeValue';

/** How a field is read from its cells. Cells that the line lacks are undefined. */
export interface Column<T = unknown> {
  /** Columns of the file that fill the field, side by side. */
  readonly width: number;
  read(cells: readonly string[], at: number): T;
}

/** Columns that the file has and nobody needs. */
export interface UnreadColumns {
  readonly width: number;
  readonly read?: undefined;
}

const one = <T>(read: (cell: string) => T): Column<T> => ({
  width: 1,
  read: (cells, at) => read(cells[at]!),
});

const many = <T>(width: number, read: (cell: string) => T): Column<List<T>> => ({
  width,
  read(cells, at) {
    const values = new List<T>();
    for (const cell of cells.slice(at, at + width)) if (cell) values.add(read(cell));
    return values;
  },
});

/** Kinds 1 and 9 of the exporter. */
export const text: Column<string> = one(ownText);
/** Kinds 2, 3 and 4. */
export const num: Column<number> = one(toNumber);
/** Kind 5: one element for each cell that isn't empty. */
export const texts = (width = 1) => many(width, ownText);
/** Kinds 6 and 7. */
export const numbers = (width = 1) => many(width, toNumber);
/** Kind 8: each cell is a list, "1,2,3". */
export const numberLists = (width = 1) =>
  many(width, cell => new List<number>().addRange(cell.split(',').map(toNumber)));
/** Kind 10 */
export const rewards = one(cell => readEntities(cell, entityCells.rewards));
/** Kind 12 */
export const costs = one(cell => readEntities(cell, entityCells.costs));
/** Kind 11, and texts that are always read as JSON. */
export const json = <T>(): Column<T | undefined> => one(cell => JsonUtil.parse<T>(cell) ?? undefined);
/** Kind 13 */
export const range: Column<RangeValue> = one(RangeValue.fromText);
/** Kind 14 */
export const point: Column<PointValue> = one(PointValue.fromText);

export const unread = (width = 1): UnreadColumns => ({ width });

function toNumber(cell: string): number {
  const value = Number(cell);
  if (Number.isNaN(value) && cell !== undefined) throw new TypeError('Not a number');
  return value;
}

/** A part of a long text keeps all of it in memory. Adding to it makes the engine copy the part. */
export function ownText(cell: string): string {
  return cell?.length > 12 ? ` ${cell}`.slice(1) : cell;
}

function readEntities<T>(cell: string, create: (entries: readonly unknown[]) => T): T | undefined {
  const entries = JsonUtil.parse<unknown[]>(cell);
  return entries?.length ? create(entries) : undefined;
}
