import type { AudioClip } from './assets/AudioClip';
import { drivers, type PlayingSound, type PlayOptions, type TimerId } from './drivers';

export const audio = {
  /** Music, effects and voices are all the same here; whoever plays keeps the handle. */
  play: (clip: AudioClip, options: PlayOptions = {}): PlayingSound => drivers.audio.play(clip, options),
};

/** Lasts as long as its clip, but nobody hears it. */
export class SilentSound implements PlayingSound {
  volume: number;
  playing = false;
  private over = false;
  /** Milliseconds. */
  private left: number;
  private startedAt = 0;
  private timer?: TimerId;

  constructor(
    clip: AudioClip,
    private readonly options: PlayOptions,
  ) {
    this.volume = options.volume ?? 1;
    this.left = clip.duration * 1000;
    this.resume();
  }

  pause(): void {
    if (!this.playing) return;
    this.playing = false;
    this.left -= drivers.clock.now() - this.startedAt;
    drivers.clock.clear(this.timer);
  }

  resume(): void {
    if (this.playing || this.over) return;
    this.playing = true;
    this.startedAt = drivers.clock.now();
    if (!this.options.loop) this.timer = drivers.clock.setTimeout(() => this.end(), this.left);
  }

  stop(): void {
    this.pause();
    this.over = true;
  }

  private end(): void {
    this.stop();
    this.options.onEnd?.();
  }
}
