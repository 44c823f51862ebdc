import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { TileMatchBoard } from './TileMatchBoard';

/** Until a tap counts again. */
export function settle({ game }: TileMatchBoard): void {
  do clock.advance(0.1);
  while (!game.isUnlocked());
}

/** Taps the largest group and waits until the board is full again. */
export function throwLargest(board: TileMatchBoard): void {
  const sizeAt = ({ column, row }: { column: number; row: number }) => board.game.getGroupAt(column, row).length;
  tap(board.cells.reduce((best, cell) => (sizeAt(cell) > sizeAt(best) ? cell : best)).node);
  settle(board);
}
