import { PoolMgr } from '../../../core/pool/PoolMgr';
import { ResPath } from '../../../core/res/ResPath';
import { AudioClipPlayer } from '../../../ui/audio/AudioClipPlayer';
import { AudioMgr } from '../../../ui/audio/AudioMgr';
import { ClipStateType } from '../../../ui/audio/ClipStateType';

/** A game's own music. That of the screen waits meanwhile. */
export class GameTune {
  private player?: AudioClipPlayer;

  constructor(private readonly name: string) {}

  /** Once, from its beginning. */
  start(): void {
    this.stop();
    if (!AudioMgr.Ins.musicEnabled) return;
    this.player = PoolMgr.Ins.impl(AudioClipPlayer);
    this.player.on(ClipStateType.Loaded, () => AudioMgr.Ins.pauseBgm(), this);
    this.player.preload(ResPath.bgmPath(this.name));
    this.player.play(AudioMgr.Ins.bgmVolume);
  }

  stop(): void {
    if (!this.player) return;
    PoolMgr.Ins.recover(this.player);
    this.player = undefined;
    AudioMgr.Ins.resumeBgm();
  }
}
