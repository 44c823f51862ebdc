import { Guides } from '../game/guide';
import { newcomer } from './newcomer';
import type { State } from './states';

/** A newcomer whom the tutorial still has to lead through the game. */
export const beginner: State = player => {
  newcomer(player);
  player.get(Guides).finished.clear();
};
