import { BaseComponent } from '../../../core/base/BaseComponent';
import { EaseType } from '../../../core/enums/EaseType';
import { Easing } from '../../../core/math/Easing';
import { Widget } from '../../../engine/components/Widget';
import { engine } from '../../../engine/Engine';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { type Tween, type TweenGoals, tween } from '../../../engine/tween';

/**
 * Moves a node between its closed and its open look. On a view's root the view starts it and waits for its end;
 * anywhere else it opens by itself, once.
 */
export abstract class ViewTransition extends BaseComponent {
  @field openEase = EaseType.OutCirc;
  /** Seconds, as all times here. */
  @field openDuration = 0.3;
  @field openDelay = 0;
  @field closeEase = EaseType.InCirc;
  @field closeDuration = 0.2;
  @field closeDelay = 0;
  @field playOpen = true;
  @field playClose = true;
  /** The view plays it. */
  @field included = true;

  private isStarted = false;
  private opensByItself = true;
  private way?: 'open' | 'close';
  private running?: Tween;
  private done?: () => void;

  protected abstract look(way: 'open' | 'close'): TweenGoals<Node>;

  /** Before the first animation: the node stands in its place. */
  protected setArgs(): void {}

  get isActive(): boolean {
    return this.node.activeInHierarchy;
  }

  get isPlaying(): boolean {
    return this.way !== undefined;
  }

  override onLoad(): void {
    super.onLoad();
    this.getComponent(Widget)?.align();
  }

  override start(): void {
    super.start();
    this.setArgs();
    this.isStarted = true;
    if (this.way || this.opensByItself) this.doOpen(this.done);
  }

  /** The frame that builds a window is a long one, so the animation begins after the next one's updates. */
  doOpen(done?: () => void): void {
    if (!this.playOpen) {
      this.finishNow(done);
      return;
    }
    this.stop();
    this.way = 'open';
    this.done = done;
    Object.assign(this.node, this.look('close'));
    if (this.isStarted) engine.once('after-update', this.animate, this);
  }

  doClose(done?: () => void): void {
    this.stop();
    if (!this.playClose || !this.isStarted) {
      done?.();
      return;
    }
    this.way = 'close';
    this.done = done;
    this.animate();
  }

  /** Open, without an animation. */
  finishNow(done?: () => void): void {
    this.stop();
    Object.assign(this.node, this.look('open'));
    done?.();
  }

  /** Nobody is called back. */
  stop(): void {
    engine.off('after-update', this.animate, this);
    this.running?.stop();
    this.running = undefined;
    this.done = undefined;
    this.way = undefined;
    this.opensByItself = false;
  }

  /** An animation that nobody sees any more is over: a view waits for it. */
  override onDisable(): void {
    super.onDisable();
    if (this.way) this.end();
  }

  private animate(): void {
    const way = this.way!;
    const [delay, duration, ease] =
      way === 'open'
        ? [this.openDelay, this.openDuration, this.openEase]
        : [this.closeDelay, this.closeDuration, this.closeEase];
    this.running = tween(this.node)
      .delay(delay)
      .to(duration, this.look(way), Easing.tweenOpts(ease))
      .call(() => this.end())
      .start();
  }

  /** Its goal may have changed on the way. */
  private end(): void {
    const { done } = this;
    Object.assign(this.node, this.look(this.way!));
    this.stop();
    done?.();
  }
}
