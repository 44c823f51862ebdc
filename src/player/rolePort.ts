import type { Node } from '../engine/Node';
import { port } from '../engine/port';
import type { SReward } from '../net/records/SReward';

/** What the player's role needs of others. Each fills its share. */
export const rolePort = port({
  /** A tip over the game: the fight power has changed by `add`. */
  showPowerChange: (_add: number, _total: number): void => {},

  /** The bag calls the handler whenever the player has more or less of the item. */
  watchItem: (_code: number, _handler: () => void, _target: object): void => {},
  unwatchItem: (_code: number, _handler: () => void, _target: object): void => {},

  /** The player's money has arrived, and with it what they bought: the goods on sale may be others now. */
  onPaid: (_gained: SReward | undefined): void => {},
  /** The server wants the host to ask for a payment. */
  orderAtHost: (): void => {},

  // What the player's own card shows of other features.

  /** Empty without a guild. */
  guildName: (): string => '',
  /** Shows the title that the player wears, in that place. False when there is none. */
  showTitle: (_place: Node): boolean => false,
  /** Shows the heroes of the main team, in that place. */
  showTeam: (_place: Node): void => {},
  /** [kind, code] of what spirit servants earn for their masters. */
  servantYield: (): readonly [number, number] | undefined => undefined,
  /** The player is somebody's spirit servant. */
  hasMaster: (): boolean => false,
});
