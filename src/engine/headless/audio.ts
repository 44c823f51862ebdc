import type { AudioClip } from '../assets/AudioClip';
import { SilentSound } from '../audio';
import type { AudioDriver, PlayOptions } from '../drivers';

/** Sounds end on the manual clock; tests ask what would be heard. */
export class SilentAudio implements AudioDriver {
  private sounds: { clip: AudioClip; sound: SilentSound }[] = [];

  play(clip: AudioClip, options: PlayOptions): SilentSound {
    const sound = new SilentSound(clip, options);
    this.sounds.push({ clip, sound });
    return sound;
  }

  /** The clips that play now, by name, in the order in which they began. */
  get playing(): string[] {
    return this.sounds.filter(({ sound }) => sound.playing).map(({ clip }) => clip.name);
  }

  reset(): void {
    this.sounds = [];
  }
}
