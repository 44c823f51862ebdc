import { stopTweens, tween } from '../engine/tween';
import { NodePanel } from '../ui/view/NodePanel';
import { SpinePlayer } from '../ui/widgets/SpinePlayer';
import { FishingModule } from './FishingModule';

/** The player on the river, who waits, fishes, or has caught something. */
export class FishingFigure extends NodePanel {
  private readonly figure = this.c('kailu', SpinePlayer);
  private readonly hint = this.g('hint');
  /** On the water, where something bites. */
  private readonly splash = this.g('splash');
  private isLanding = false;

  /** What is seen follows from what goes on, also when the window comes back in the middle of a catch. */
  protected override onShow(): void {
    const { isFishing, caughtFish } = FishingModule.Ins;
    this.isLanding = false;
    if (isFishing) this.fish();
    else if (caughtFish) this.land();
    else this.rest();
    this.untilHidden(() => {
      for (const node of [this.hint, this.splash]) {
        stopTweens(node);
        node.active = false;
      }
    });
  }

  rest(): void {
    if (!this.isLanding) this.figure.play('idle1', true);
    this.splash.active = false;
    this.refresh();
  }

  /** Tells how to begin while nothing else goes on. */
  override refresh(): void {
    const { autoFishing, caughtFish, isFishing } = FishingModule.Ins;
    const isIdle = !autoFishing && !caughtFish && !isFishing;
    if (isIdle === this.hint.active) return;
    stopTweens(this.hint);
    this.hint.active = isIdle;
    this.hint.opacity = 255;
    if (isIdle) tween(this.hint).to(1, { opacity: 0 }).to(1, { opacity: 255 }).repeatForever().start();
  }

  fish(): void {
    this.isLanding = false;
    this.figure.play('idle2', true);
    this.refresh();
  }

  bite(): void {
    const { splash } = this;
    splash.active = true;
    splash.opacity = 255;
    splash.setScale(0.2);
    tween(splash)
      .to(0.8, { scale: 1, opacity: 0 }, { easing: 'sineOut' })
      .set({ scale: 0.2, opacity: 255 })
      .repeatForever()
      .start();
  }

  land(): void {
    this.isLanding = true;
    this.splash.active = false;
    this.refresh();
    this.figure.playOnce('idle3', () => {
      if (this.isLanding) this.figure.play('idle1', true); // else the next cast has begun
      this.isLanding = false;
    });
  }
}
