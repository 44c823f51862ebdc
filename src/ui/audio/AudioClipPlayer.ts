import { RegisterClass } from '../../core/base/RegisterClass';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import type { PoolObject } from '../../core/pool/ObjectPool';
import { ResMgr } from '../../core/res/ResMgr';
import { AudioClip } from '../../engine/assets/AudioClip';
import { audio } from '../../engine/audio';
import type { PlayingSound } from '../../engine/drivers';
import { HeldAsset } from '../widgets/HeldAsset';
import { ClipStateType } from './ClipStateType';

/** Plays one clip at a time, and tells `ClipStateType`. Taken from `PoolMgr`, and given back to stop it for good. */
@RegisterClass('AudioClipPlayer')
export class AudioClipPlayer extends EventDispatcher implements PoolObject {
  private _volume = 1;
  private loop = false;
  /** Asked to play; the clip may still be on its way. */
  private isWanted = false;
  private loadId = 0;
  private clip?: AudioClip;
  private sound?: PlayingSound;
  private readonly held = new HeldAsset<AudioClip>();

  /** Fetches a clip in place of the one before. */
  preload(path: string): void {
    this.unload();
    this.loadId = ResMgr.resInstance.load(path, AudioClip, (_error, clip) => {
      this.loadId = 0;
      this.clip = clip;
      this.held.set(clip);
      if (this.isWanted) this.begin();
      this.emit(clip ? ClipStateType.Loaded : ClipStateType.Ended);
    });
  }

  /** From the beginning, as soon as there is a clip. */
  play(volume = 1, loop = false): void {
    this._volume = volume;
    this.loop = loop;
    this.isWanted = true;
    this.begin();
  }

  stop(): void {
    this.isWanted = false;
    this.sound?.stop();
    this.sound = undefined;
  }

  pause(): void {
    this.isWanted = false;
    this.sound?.pause();
  }

  resume(): void {
    this.isWanted = true;
    if (this.sound) this.sound.resume();
    else this.begin();
  }

  get volume(): number {
    return this._volume;
  }

  set volume(volume: number) {
    this._volume = volume;
    if (this.sound) this.sound.volume = volume;
  }

  impl(): void {}

  recover(): void {
    this.isWanted = false;
    this.unload();
    this.offAll();
  }

  private begin(): void {
    this.sound?.stop();
    this.sound =
      this.clip &&
      audio.play(this.clip, {
        loop: this.loop,
        volume: this._volume,
        onEnd: () => {
          this.stop();
          this.emit(ClipStateType.Ended);
        },
      });
  }

  private unload(): void {
    ResMgr.resInstance.cancelLoad(this.loadId);
    this.loadId = 0;
    this.sound?.stop();
    this.sound = undefined;
    this.clip = undefined;
    this.held.set(undefined);
  }
}
