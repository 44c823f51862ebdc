import { PoolMgr } from '../../core/pool/PoolMgr';
import { ResPath } from '../../core/res/ResPath';
import { AudioClipPlayer } from '../../ui/audio/AudioClipPlayer';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { ClipStateType } from '../../ui/audio/ClipStateType';

/** A game's own music. That of the screen waits meanwhile. */
export class GameTune {
  private player?: AudioClipPlayer;

  constructor(private readonly name: string) {}

  /** From its beginning, and again and again: it may be shorter than the game. */
  start(): void {
    if (!AudioMgr.Ins.musicEnabled) return;
    this.player ??= this.load();
    this.player.play(AudioMgr.Ins.bgmVolume, true);
  }

  /** Silence before the next game. */
  pause(): void {
    this.player?.stop();
  }

  stop(): void {
    if (!this.player) return;
    PoolMgr.Ins.recover(this.player);
    this.player = undefined;
    AudioMgr.Ins.resumeBgm();
  }

  private load(): AudioClipPlayer {
    const player = PoolMgr.Ins.impl(AudioClipPlayer);
    player.on(ClipStateType.Loaded, () => AudioMgr.Ins.pauseBgm(), this);
    player.preload(ResPath.bgmPath(this.name));
    return player;
  }
}
