/** A short text over the game, gone by itself; the tips fill it. */
export const toast = { show: (_text: string): void => {} };
