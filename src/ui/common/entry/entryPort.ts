import { port } from '../../../engine/port';
import { type EventOf, noEvent } from '../../state/mainStatePort';

/** What a list of entries needs of the features. */
export const entryPort = port({
  /** A ranking has arrived, which entries may show. */
  rankArrived: (): EventOf => noEvent,
  /** Shows a battle of that type which still waits, and leaves it again. */
  resumeBattle: (_battleType: number): void => {},
  releaseBattle: (_battleType: number): void => {},
});
