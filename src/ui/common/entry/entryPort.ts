import { EventDispatcher } from '../../../core/events/EventDispatcher';
import { port } from '../../../engine/port';
import type { EventOf } from '../../state/mainStatePort';

const nothing: EventOf = { sender: new EventDispatcher(), type: 0 };

/** What a list of entries needs of the features. */
export const entryPort = port({
  /** A ranking has arrived, which entries may show. */
  rankArrived: (): EventOf => nothing,
  /** Shows a battle of that type which still waits, and leaves it again. */
  resumeBattle: (_battleType: number): void => {},
  releaseBattle: (_battleType: number): void => {},
});
