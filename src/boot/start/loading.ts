import { RegisterClass } from '../../core/base/RegisterClass';
import { Component } from '../../engine/Component';
import type { Label } from '../../engine/components/Label';
import { drivers, type TimerId } from '../../engine/drivers';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { sessionPort } from '../../net/session/sessionPort';
import '../../core/globals';

/** Milliseconds. */
const SPINNER_DELAY = 1000;
const ESCAPE_AFTER = 3500;
const ESCAPE_TAPS = 3;
/** Degrees a second. */
const SPIN = 240;

/** Blocks the screen while something is on its way. What takes longer shows a spinner; who taps and taps gets out. */
@RegisterClass('loading')
export class loading extends Component {
  @field ndLoading!: Node;
  @field labTips!: Label;
  private shows = 0;
  private taps = 0;
  private shownAt = 0;
  private timer?: TimerId;

  override start(): void {
    this.node.zIndex = 10_000;
    this.node.active = false;
    this.node.on('touch-end', this.onTap, this);
    globalThis.$showLoading = text => this.show(text);
    globalThis.$hideLoading = () => this.hide();
    sessionPort.showLoading = $showLoading;
    sessionPort.hideLoading = $hideLoading;
  }

  override update(dt: number): void {
    this.ndLoading.angle -= SPIN * dt;
  }

  private show(text?: string): void {
    this.node.active = true;
    if (++this.shows > 1) return;
    this.shownAt = drivers.clock.now();
    this.ndLoading.active = false;
    this.timer = drivers.clock.setTimeout(() => {
      this.ndLoading.active = true;
      if (text) this.labTips.string = text;
    }, SPINNER_DELAY);
  }

  private hide(): void {
    if (--this.shows > 0) return;
    this.labTips.string = '';
    this.close();
  }

  private onTap(): void {
    this.taps++;
    if (this.taps >= ESCAPE_TAPS && drivers.clock.now() - this.shownAt > ESCAPE_AFTER) this.close();
  }

  private close(): void {
    this.node.active = false;
    this.shows = 0;
    this.taps = 0;
    drivers.clock.clear(this.timer);
  }
}
