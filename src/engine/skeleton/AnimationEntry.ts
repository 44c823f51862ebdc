import { Pool, TrackEntry } from '@esotericsoftware/spine-core';

/** An animation on a track. */
export class AnimationEntry extends TrackEntry {
  get name(): string {
    return this.animation?.name ?? '';
  }

  /** Seconds since the animation's beginning; it counts on when the animation is over or starts again. */
  get time(): number {
    return this.trackTime;
  }

  set time(seconds: number) {
    this.trackTime = seconds;
  }

  /** Seconds of one pass. */
  get duration(): number {
    return this.animationEnd - this.animationStart;
  }

  /** Whoever plays backwards past the beginning sees the first picture, or the last pass again. */
  override getAnimationTime(): number {
    const time = super.getAnimationTime();
    if (time >= 0) return time;
    return this.loop ? time + this.duration : 0;
  }
}

/** Entries are not used twice, so that one kept by the game never turns into another animation. */
export class AnimationEntries extends Pool<TrackEntry> {
  constructor() {
    super(() => new AnimationEntry());
  }

  override free(): void {}
}
