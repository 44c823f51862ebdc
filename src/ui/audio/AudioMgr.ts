import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { ResPath } from '../../core/res/ResPath';
import { AudioClipPlayer } from './AudioClipPlayer';
import { ClipStateType } from './ClipStateType';

interface AudioOptions {
  musicEnabled?: boolean;
  soundEnabled?: boolean;
  /** 0 to 1, as all volumes. */
  bgmVolume?: number;
  soundVolume?: number;
}

/** Background music, effects and voices, as the player's settings allow them. */
@RegisterClass('AudioMgr')
export class AudioMgr extends EventDispatcher {
  static get Ins() {
    return single(AudioMgr);
  }

  private musicFolder = ResPath.bgmPath('');
  private soundFolder = ResPath.soundPath('');
  private _musicEnabled = true;
  private _soundEnabled = true;
  private _bgmVolume = 1;
  private _voiceVolume = 1;
  private _soundVolume = 1;

  /** Kept while music is off, so that it can begin when it is switched on. */
  private musicName = '';
  private music?: AudioClipPlayer;
  private readonly effects = new Set<AudioClipPlayer>();
  private readonly voices = new Set<AudioClipPlayer>();

  init(musicFolder: string, soundFolder: string, options: AudioOptions = {}): void {
    this.musicFolder = musicFolder;
    this.soundFolder = soundFolder;
    Object.assign(this, options);
  }

  get musicEnabled(): boolean {
    return this._musicEnabled;
  }

  set musicEnabled(on: boolean) {
    this._musicEnabled = on;
    if (on) this.resumeBgm();
    else this.pauseBgm();
  }

  /** Of effects and voices. */
  get soundEnabled(): boolean {
    return this._soundEnabled;
  }

  set soundEnabled(on: boolean) {
    this._soundEnabled = on;
    if (!on) for (const player of [...this.effects, ...this.voices]) this.takeBack(player);
  }

  get bgmVolume(): number {
    return this._bgmVolume;
  }

  set bgmVolume(volume: number) {
    this._bgmVolume = limit(volume);
    if (this.music) this.music.volume = this._bgmVolume;
  }

  get soundVolume(): number {
    return this._soundVolume;
  }

  set soundVolume(volume: number) {
    this._soundVolume = limit(volume);
    for (const effect of this.effects) effect.volume = this._soundVolume;
  }

  get voiceVolume(): number {
    return this._voiceVolume;
  }

  set voiceVolume(volume: number) {
    this._voiceVolume = limit(volume);
    for (const voice of this.voices) voice.volume = this._voiceVolume;
  }

  /** By its name in the music folder. Music that plays already goes on. */
  playBgm(name: string): void {
    if (name !== this.musicName) this.takeBack(this.music);
    this.musicName = name;
    this.resumeBgm();
  }

  pauseBgm(): void {
    this.music?.pause();
  }

  /** Where it was paused, if music is on at all. */
  resumeBgm(): void {
    if (!this._musicEnabled || !this.musicName) return;
    if (this.music) this.music.resume();
    else this.music = this.play(this.musicFolder + this.musicName, this._bgmVolume, true);
  }

  /** One of `SoundName`. */
  playSound(name: string): void {
    if (this._soundEnabled && name) this.effects.add(this.play(this.soundFolder + name, this._soundVolume));
  }

  /** By its name in the sound folder. */
  playVoice(name: string, stopOthers = true): void {
    if (!this._soundEnabled || !name) return;
    if (stopOthers) this.stopVoices();
    this.voices.add(this.play(this.soundFolder + name, this._voiceVolume));
  }

  stopVoices(): void {
    for (const voice of this.voices) this.takeBack(voice);
  }

  /** Whoever knows the device listens. */
  vibrate(): void {
    this.emit(ClipStateType.Vibrate);
  }

  private play(path: string, volume: number, loop = false): AudioClipPlayer {
    const player = PoolMgr.Ins.impl(AudioClipPlayer);
    player.on(ClipStateType.Ended, this.takeBack, this);
    player.preload(path);
    player.play(volume, loop);
    return player;
  }

  private takeBack(player: AudioClipPlayer | undefined): void {
    if (!player) return;
    if (player === this.music) this.music = undefined;
    this.effects.delete(player);
    this.voices.delete(player);
    PoolMgr.Ins.recover(player);
  }
}

const limit = (volume: number) => Math.min(1, Math.max(0, volume));
