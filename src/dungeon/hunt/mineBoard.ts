// The floor of a tomb. Its cells are counted from 1, row by row from the top left.

export const COLUMNS = 5;
export const ROWS = 6;

const placeOf = (pos: number) => [Math.floor((pos - 1) / COLUMNS), (pos - 1) % COLUMNS] as const;

/** As a king walks. */
export function stepsBetween(from: number, to: number): number {
  const [[row, column], [otherRow, otherColumn]] = [placeOf(from), placeOf(to)];
  return Math.max(Math.abs(row - otherRow), Math.abs(column - otherColumn));
}

export const positions: readonly number[] = Array.from({ length: ROWS * COLUMNS }, (_, i) => i + 1);

/** Up to eight. */
export const neighboursOf = (pos: number): number[] => positions.filter(other => stepsBetween(pos, other) === 1);
