import type { SoundFile } from '../drivers';
import { Asset } from './Asset';

export class AudioClip extends Asset {
  /** Seconds. */
  readonly duration: number;
  /** Decoded: what the clip takes in memory is 4 bytes for each frame of each channel. */
  readonly frames: number;
  readonly channels: number;
  /** What the sound driver plays. Headless there is none. */
  readonly source?: unknown;

  constructor(sound: SoundFile) {
    super();
    this.duration = sound.duration;
    this.frames = sound.frames;
    this.channels = sound.channels;
    this.source = sound.source;
  }
}
