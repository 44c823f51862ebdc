import { port } from '../engine/port';
import type { Thing } from './item/ItemTable';

/** What the bag needs of features that stand above it. Each fills its share. */
export const bagPort = port({
  /** For testers: the server gives them these things. */
  grant: (_things: readonly Thing[]): void => {},
});
