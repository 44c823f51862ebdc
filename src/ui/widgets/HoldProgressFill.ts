import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { stopTweens, tween } from '../../engine/tween';
import type { GameSprite } from './GameSprite';

/** Fills a picture while the player keeps a finger down. */
@RegisterClass('HoldProgressFill')
export class HoldProgressFill extends BaseComponent {
  @field tipsImg?: GameSprite;
  /** Seconds until it is full; then it is empty again. */
  @field duration = 0.5;

  override start(): void {
    if (this.tipsImg) this.tipsImg.fillRange = 0;
  }

  /** From the beginning. */
  play(): void {
    if (!this.tipsImg || this.duration <= 0) return;
    this.stop();
    tween(this.tipsImg).to(this.duration, { fillRange: 1 }).set({ fillRange: 0 }).start();
  }

  stop(): void {
    if (!this.tipsImg) return;
    stopTweens(this.tipsImg);
    this.tipsImg.fillRange = 0;
  }
}
