import { AppearKind } from './BattleViewEnum';

/** How a battle opens. A mode leaves this before it asks for the battle. */
export class BattleStartArgs {
  appearKind = AppearKind.Normal;
  /** Told first; 0 for none. */
  storyId = 0;
  /** Shown for 4.5 seconds. */
  subtitleId?: number;
  /** Shown for 2 seconds. */
  bannerName = '';
  titleInfo?: { name: string; icon: string };
  args: {
    /** More seconds to wait before the end. */
    delay?: number;
    /** For the end clip. */
    ext?: unknown;
    [more: string]: unknown;
  } = {};

  constructor(args: Partial<BattleStartArgs> = {}) {
    Object.assign(this, args);
  }
}
