import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { PipRow } from './PipRow';

export enum ElementState {
  /** Its turn is still to come. */
  Waiting = 0,
  /** It takes its time. */
  Working = 1,
  Ready = 2,
  Cast = 3,
}

/** Seconds in which the bar follows. */
const FILL_TIME = 0.2;

/** One of the five elements around what takes up souls. */
@RegisterClass('ElementSeat')
export class ElementSeat extends BaseComponent {
  @field medal!: Node;
  /** Behind it. */
  @field glow!: SpinePlayer;
  /** Strike again and again while it is worked on. Each time one more pip comes on, and after the last one it flashes. */
  @field sparks!: SpinePlayer;
  @field pips!: PipRow;
  @field flash!: SpinePlayer;
  @field gauge!: ProgressBar;
  private state?: ElementState;

  /** The bar shows only with a progress, from 0 to 1. */
  show(state: ElementState, progress?: number): void {
    const { gauge, glow } = this;
    stopTweens(gauge);
    gauge.node.active = progress !== undefined;
    if (progress !== undefined) tween(gauge).to(FILL_TIME, { progress }).start();
    if (state === this.state) return;
    this.state = state;
    NodeUtil.setGrey(this.medal, state === ElementState.Waiting);
    glow.node.active = state === ElementState.Cast || state === ElementState.Ready;
    glow.play(state === ElementState.Cast ? 'idle' : 'idle2', true);
    if (state === ElementState.Working) this.work();
    else this.rest();
  }

  override onDisable(): void {
    super.onDisable();
    this.rest();
    this.state = undefined;
  }

  private work(): void {
    const { sparks, pips, flash } = this;
    pips.node.active = sparks.node.active = true;
    sparks.play('idle', true);
    sparks.setCompletionListener(() => {
      pips.count++;
      if (pips.count) return;
      sparks.paused = true;
      flash.playOnce('idle', () => {
        sparks.paused = false;
      });
    });
  }

  private rest(): void {
    const { sparks, pips, flash } = this;
    for (const player of [sparks, flash]) player.setCompletionListener(undefined);
    sparks.paused = false;
    pips.node.active = sparks.node.active = false;
    pips.count = 0;
  }
}
