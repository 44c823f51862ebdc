import type { Node } from '../engine/Node';
import { port } from '../engine/port';

/** What the player's role needs of others. Each fills its share. */
export const rolePort = port({
  /** A tip over the game: the fight power has changed by `add`. */
  showPowerChange: (_add: number, _total: number): void => {},

  /** The bag calls the handler whenever the player has more or less of the item. */
  watchItem: (_code: number, _handler: () => void, _target: object): void => {},
  unwatchItem: (_code: number, _handler: () => void, _target: object): void => {},

  // What the player's own card shows of other features.

  /** Empty without a guild. */
  guildName: (): string => '',
  /** Shows the title that the player wears, in that place. False when there is none. */
  showTitle: (_place: Node): boolean => false,
  /** [kind, code] of what spirit servants earn for their masters. */
  servantYield: (): readonly [number, number] | undefined => undefined,
  /** The player is somebody's spirit servant. */
  hasMaster: (): boolean => false,
});
