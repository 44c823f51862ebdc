import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';

/** Keeps the one tween that moves its node, and stops it when the node is put away. */
@RegisterClass('TweenHolder')
export class TweenHolder extends BaseComponent {
  private _tween?: { stop(): void };

  /** A new one ends the one before. */
  set tween(tween: { stop(): void } | undefined) {
    this.stop();
    this._tween = tween;
  }

  stop(): void {
    this._tween?.stop();
    this._tween = undefined;
  }

  override onDisable(): void {
    super.onDisable();
    this.stop();
  }
}
