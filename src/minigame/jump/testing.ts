import { clock } from '../../engine/headless/drivers';
import { press, release } from '../../engine/headless/touch';
import type { JumpHeroComponent } from './JumpHeroComponent';

/** Until the figure stands again, or has fallen. */
const JUMP_TIME = 2;

/** Holds the board for so many seconds. */
export function jump(board: JumpHeroComponent, seconds: number): void {
  press(board.node);
  clock.advance(seconds - 1 / 60);
  release();
  clock.advance(JUMP_TIME);
}

/** Onto the middle of the next platform; one that is slippery is met a little earlier. */
export function jumpOn(board: JumpHeroComponent): void {
  const { next, standing } = { next: board['next'], standing: board['standing'] };
  const slide = next.kind === 3 ? 25 : 0;
  jump(board, (next.place.distance(standing) - slide) / 500);
}

/** Into the water. */
export const fall = (board: JumpHeroComponent): void => jump(board, 0.3);
