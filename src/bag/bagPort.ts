import { port } from '../engine/port';
import type { Thing } from './item/ItemTable';

/** What the bag needs of features that stand above it. Each fills its share. */
export const bagPort = port({
  /** Tickets for the arena. */
  buyDuelTickets: (_num: number): void => {},
  /** The item that pays for tries in the contest between servers, and whether that takes place now. */
  contestTicket: (): { code: number; isOpen: boolean } | undefined => undefined,
  buyContestTries: (_num: number): void => {},
  /** For testers: the server gives them these things. */
  grant: (_things: readonly Thing[]): void => {},
});
