import type { AudioClip } from '../assets/AudioClip';
import { SilentSound } from '../audio';
import type { AudioDriver, PlayingSound, PlayOptions } from '../drivers';
import { engine } from '../Engine';

/**
 * Browsers are silent until the player has touched the page. Music that begins earlier waits for that;
 * an effect would come too late and passes unheard.
 */
export class BrowserAudio implements AudioDriver {
  private context?: AudioContext;

  constructor() {
    for (const gesture of ['pointerup', 'touchend', 'keydown']) {
      window.addEventListener(gesture, () => this.wake(), { capture: true, passive: true });
    }
    engine.on('hide', () => void this.context?.suspend());
    engine.on('show', () => void this.context?.resume());
  }

  play(clip: AudioClip, options: PlayOptions): PlayingSound {
    this.context ??= new AudioContext();
    const allowed = this.context.state === 'running' || navigator.userActivation?.hasBeenActive;
    if (options.loop || (allowed && !engine.isHidden)) return new WebSound(this.context, clip, options);
    return new SilentSound(clip, options);
  }

  /** Some hosts stop the sound again, for a phone call for instance, so every touch asks. */
  private wake(): void {
    this.context ??= new AudioContext();
    if (this.context.state !== 'running') void this.context.resume();
  }
}

class WebSound implements PlayingSound {
  private readonly gain: GainNode;
  private level = 1;
  /** Plays once, so that every pause ends one. */
  private source?: AudioBufferSourceNode;
  private over = false;
  /** Seconds into the clip at which `source` began, and when that was. */
  private offset = 0;
  private startedAt = 0;

  constructor(
    private readonly context: AudioContext,
    private readonly clip: AudioClip,
    private readonly options: PlayOptions,
  ) {
    this.gain = context.createGain();
    this.gain.connect(context.destination);
    this.volume = options.volume ?? 1;
    this.resume();
  }

  get volume(): number {
    return this.level;
  }

  set volume(value: number) {
    this.level = value;
    this.gain.gain.value = value;
  }

  get playing(): boolean {
    return this.source !== undefined;
  }

  pause(): void {
    if (!this.source) return;
    this.source.onended = null;
    this.source.stop();
    this.source = undefined;
    this.offset = (this.offset + this.context.currentTime - this.startedAt) % this.clip.duration;
  }

  resume(): void {
    if (this.source || this.over) return;
    this.source = new AudioBufferSourceNode(this.context, {
      buffer: this.clip.source as AudioBuffer,
      loop: this.options.loop,
    });
    this.source.connect(this.gain);
    this.source.onended = () => {
      this.stop();
      this.options.onEnd?.();
    };
    this.startedAt = this.context.currentTime;
    this.source.start(0, this.offset);
  }

  stop(): void {
    this.pause();
    this.over = true;
    this.gain.disconnect();
  }
}
