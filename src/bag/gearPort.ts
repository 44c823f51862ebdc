import { port } from '../engine/port';
import type { ToyRecord } from '../net/records/ToyRecord';
import type { BagView } from './window/BagView';

/** What the bag needs of the things that heroes wear. Each feature fills the part of its own things. */
export const gearPort = port({
  /** All that the player has, worn or not. */
  treasures: (): readonly ToyRecord[] => [],

  // While the bag shows them: `bag.refresh()` after each change, `bag.showThing(uuid)` for what was worked on.
  watchTreasures: (_bag: BagView): void => {},

  /** The player has what its next star costs. */
  canImprove: (_treasure: ToyRecord): boolean => false,
});
