import { port } from '../engine/port';

/** What the player's role needs of others. Each fills its share. */
export const rolePort = port({
  /** A tip over the game: the fight power has changed by `add`. */
  showPowerChange: (_add: number, _total: number): void => {},

  /** The bag calls the handler whenever the player has more or less of the item. */
  watchItem: (_code: number, _handler: () => void, _target: object): void => {},
  unwatchItem: (_code: number, _handler: () => void, _target: object): void => {},
});
