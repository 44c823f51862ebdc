import { port } from '../../engine/port';
import type { EventOf } from '../../ui/state/mainStatePort';

/** What the main screen shows of other features. Each fills its share; what `…Changed` gives tells of a change. */
export const homePort = port({
  /** Red packets of the championship; they open in so many seconds. */
  redPackets: (): { count: number; seconds: number } | undefined => undefined,
  redPacketsChanged: (): EventOf | undefined => undefined,
});
