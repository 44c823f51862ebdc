/*
 * Shows the skeleton for a spirit code and loops its idle animation. Setting `data` starts the
 * loading, and the callback from `onLoaded` waits for the skeleton to be ready.
 */
import { BaseComponent } from '../core/base/BaseComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import { SpinePlayer } from '../ui/widgets/SpinePlayer';
import { SpiritTable } from './fishingTables';
import { spiritModelPath } from './spiritModelPath';

/** A spirit as it swims or stands, by its code. */
@RegisterClass('SpiritSpineComponent')
export class SpiritSpineComponent extends BaseComponent {
  private code = 0;
  private loaded?: () => void;

  override get requires() {
    return [SpinePlayer];
  }

  get spine(): SpinePlayer {
    return this.getComponent(SpinePlayer)!;
  }

  get data(): number {
    return this.code;
  }

  /** An unknown one changes nothing. */
  set data(code: number) {
    // The same code loads nothing again, so a waiting `onLoaded` is not called by it.
    if (code === this.code) return;
    this.code = code;
    const row = SpiritTable.get(code);
    if (!row) return;
    const { spine } = this;
    spine.setReadyCallback(() => {
      // Cleared before the call, so the callback may set a new `onLoaded` without losing it.
      const { loaded } = this;
      this.loaded = undefined;
      loaded?.();
    });
    spine.source = spiritModelPath(row);
    spine.play('idle', true);
  }

  /** Called once, when the next skeleton has appeared. */
  set onLoaded(callback: () => void) {
    this.loaded = callback;
  }

  /** Shows nothing. */
  reset(): void {
    this.spine.timeScale = 1;
    this.spine.clear();
    // Lets the same spirit be set again afterwards.
    this.code = 0;
  }

  override onDisable(): void {
    super.onDisable();
    this.loaded = undefined;
  }
}
