import { port } from '../../engine/port';

/** A short text over the game, gone by itself; the tips fill it. */
export const toast = port({ show: (_text: string): void => {} });
