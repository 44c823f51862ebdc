import { listOf } from '../../../core/base/readJson';
import type { ChapterData, Piece } from './chapters';

/** Of the map, as far as it is seen. */
export const ROWS = 7;
/** So many places lie to each side of the player. */
export const SIDE = 3;
/** The last floors stand still below the end of the chapter, and the player walks up. */
const LAST_FLOORS = 4;

export interface MapPlace {
  /** From the bottom. */
  row: number;
  /** From the player's column to the right. */
  side: number;
  piece?: Piece;
  isHere: boolean;
  canWalk: boolean;
}

/** The floor in the lowest row. */
export const lowestFloor = (layer: number, floors: number): number => Math.min(layer, floors - LAST_FLOORS);

/** The end of the chapter can be seen. */
export const isNearEnd = (layer: number, floors: number): boolean => layer >= floors - LAST_FLOORS;

/** A row that is too short repeats its ends. */
export const pieceIn = (row: readonly Piece[], place: number): Piece | undefined =>
  row[place] ?? (place < 0 ? row.at(-1) : row[0]);

/** What the player knows of a floor: their own one, the next one and those behind them. */
function rowOf(data: ChapterData, floor: number): readonly Piece[] {
  const ahead = floor - (data.layer ?? 0);
  if (ahead > 1) return [];
  return listOf(ahead === 1 ? data.nextRow : ahead === 0 ? data.curRow : data[`pastRow${-ahead}`]);
}

/** What is to be seen of a chapter with so many floors, with the player in the middle. */
export function placesOf(data: ChapterData, floors: number): MapPlace[] {
  const { layer = 0, column = 1 } = data;
  const lowest = lowestFloor(layer, floors);
  // the end of the chapter is no place of the map: whoever has come there is seen below it
  const ownRow = Math.min(layer, floors - 1) - lowest;
  return Array.from({ length: Math.min(ROWS, floors - lowest) }, (_, row) => {
    const pieces = rowOf(data, lowest + row);
    const places = Array.from({ length: 2 * SIDE + 1 }, (_, i): MapPlace => {
      const side = i - SIDE;
      const piece = pieceIn(pieces, column - 1 + side);
      const isAhead = row === layer - lowest + 1 && Math.abs(side) <= 1;
      return { row, side, piece, isHere: row === ownRow && side === 0, canWalk: isAhead && piece !== undefined };
    });
    const isStart = lowest + row === 0;
    return isStart ? places.filter(({ side }) => side === 0) : places;
  }).flat();
}
