import { port } from '../../engine/port';
import type { DotOptions } from '../../ui/common/reddot/RedDotMgr';
import type { EventOf } from '../../ui/state/mainStatePort';
import type { NodePanel } from '../../ui/view/NodePanel';

export interface ChatStripArgs {
  redDotKey: number;
  noticeParams: DotOptions;
}

/** What the main screen shows of other features. Each fills its share; what `…Changed` gives tells of a change. */
export const homePort = port({
  openFishing: (): void => {},

  /** The last words of the chat, in a strip. */
  makeChatStrip: (): NodePanel<ChatStripArgs> | undefined => undefined,

  /** The player's run through the wave dungeon; `waves` is how many there are. */
  canyonRun: (): { isFighting: boolean; hasEnded: boolean; wave: number; waves: number } | undefined => undefined,
  canyonChanged: (): EventOf | undefined => undefined,
  /** Red packets of the championship; they open in so many seconds. */
  redPackets: (): { count: number; seconds: number } | undefined => undefined,
  redPacketsChanged: (): EventOf | undefined => undefined,
});
