import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import type { ItemEntity } from '../../../net/entity/ItemEntity';
import type { BingoConfig, BingoData } from './bingoDraw';

/** From a cell to the next one of its line. */
export enum LineWay {
  Down = 0,
  Right = 1,
  DownLeft = 2,
  DownRight = 3,
}

export interface BingoLine {
  /** The server's: columns, rows, then the two diagonals. */
  id: number;
  way: LineWay;
  /** Cells of the board, from the edge where somebody waits to the one with the reward. */
  path: readonly number[];
}

/** Cells are counted row by row, with the edge around the inner ones. */
export function linesOf(size: number): BingoLine[] {
  const side = size + 2;
  const inner = Array.from({ length: size }, (_, i) => i + 1);
  const line = (way: LineWay, cellAt: (step: number) => number) => ({
    way,
    path: Array.from({ length: side }, (_, step) => cellAt(step)),
  });
  const lines = [
    ...inner.map(column => line(LineWay.Down, step => step * side + column)),
    ...inner.map(row => line(LineWay.Right, step => row * side + step)),
    line(LineWay.DownRight, step => step * side + step),
    line(LineWay.DownLeft, step => step * side + (side - 1 - step)),
  ];
  return lines.map((each, i) => ({ id: i + 1, ...each }));
}

/** The place of an inner cell on the board. */
export const innerCell = (size: number, no: number): number =>
  (Math.floor((no - 1) / size) + 1) * (size + 2) + ((no - 1) % size) + 1;

export enum CultivateCellType {
  Normal = 0,
  /** Somebody waits here until the line is complete. */
  Dog = 1,
  Reward = 2,
}

export interface BingoCell {
  kind: CultivateCellType;
  /** It shines, or its line is complete. */
  isDone: boolean;
  reward?: Thing;
  /** On which complete lines come from the cell before it. */
  ways: readonly LineWay[];
}

export function cellsOf([size, , , , lineRewards]: BingoConfig, { litCells, doneLines }: BingoData): BingoCell[] {
  const [lit, done] = [listOf(litCells), listOf(doneLines)];
  const lines = linesOf(size);
  const cells: BingoCell[] = [];
  for (const { id, path } of lines) {
    const isDone = done.includes(id);
    const reward = lineRewards[id - 1]?.[0];
    cells[path[0]!] = { kind: CultivateCellType.Dog, isDone, ways: [] };
    cells[path[size + 1]!] = { kind: CultivateCellType.Reward, isDone, reward, ways: [] };
  }
  for (let no = 1; no <= size * size; no++) {
    const cell = innerCell(size, no);
    const comes = ({ id, path }: BingoLine) => done.includes(id) && path.indexOf(cell) > 1;
    const ways = lines.filter(comes).map(({ way }) => way);
    cells[cell] = { kind: CultivateCellType.Normal, isDone: lit.includes(no), ways };
  }
  return cells;
}

/** What a draw has brought: first by itself, then with the lines that it completed. */
export function splitByLines(
  things: Iterable<ItemEntity>,
  [, , , , lineRewards]: BingoConfig,
  lines: readonly number[],
): [ItemEntity[], ItemEntity[]] {
  const due = lines.flatMap(id => lineRewards[id - 1] ?? []).map(String);
  const parts: [ItemEntity[], ItemEntity[]] = [[], []];
  for (const thing of things) {
    const place = due.indexOf(String([thing.kind, thing.code, thing.num]));
    if (place >= 0) due.splice(place, 1);
    parts[place < 0 ? 0 : 1].push(thing);
  }
  return parts;
}
