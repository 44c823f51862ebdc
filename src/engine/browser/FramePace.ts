/** Milliseconds. So much too early is on time: the screen's rhythm is never exact. */
const EARLY = 2;

/** Picks those of the screen's refreshes that make the wished number of frames, whatever the screen's own rhythm. */
export class FramePace {
  /** When the next frame is due, in milliseconds. */
  private due = 0;
  private last = 0;

  isDue(now: number, framesPerSecond: number): boolean {
    const interval = 1000 / framesPerSecond;
    if (now < this.due && now - this.last < interval - EARLY) return false;
    this.last = now;
    // What came late is made up for, but never by more than one frame.
    this.due = Math.min(now, Math.max(this.due, now - interval)) + interval;
    return true;
  }
}
