import { port } from '../../engine/port';
import type { EventOf } from '../../ui/state/mainStatePort';

/** What the main screen shows of other features. Each fills its share; what `…Changed` gives tells of a change. */
export const homePort = port({
  /** The player's run through the wave dungeon; `waves` is how many there are. */
  canyonRun: (): { isFighting: boolean; hasEnded: boolean; wave: number; waves: number } | undefined => undefined,
  canyonChanged: (): EventOf | undefined => undefined,
  /** Red packets of the championship; they open in so many seconds. */
  redPackets: (): { count: number; seconds: number } | undefined => undefined,
  redPacketsChanged: (): EventOf | undefined => undefined,
});
