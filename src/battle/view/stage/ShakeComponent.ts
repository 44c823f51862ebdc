/*
 * Chains tweens on the height of a node around the one it had in `start`. A new shake ends the
 * running one first, and the end of the chain and disabling also go through `stopShake`, which
 * restores that height.
 */
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';

/** Shakes its node up and down, and puts it back. */
@RegisterClass('ShakeComponent')
export class ShakeComponent extends BaseComponent {
  private originY = 0;
  private running?: Tween<Node>;

  override start(): void {
    this.originY = this.node.y;
  }

  override onDisable(): void {
    this.stopShake();
    super.onDisable();
  }

  /** `count` times in `time` seconds, each time `decay` times weaker. */
  shake(time: number, range: number, count: number, decay: number): void {
    this.stopShake();
    const step = time / Math.max(1, count);
    const at = (share: number) => ({ y: this.originY + range * share });
    const moves = tween(this.node).to(step / 4, at(1));
    let strength = 1;
    for (let i = 0; i < count; i++) {
      moves.to(step / 4, at(strength)).to(step / 2, at(-strength));
      // A `decay` of 0 counts as 1, so nothing is divided by zero. With a range of 8, a `decay` of
      // 2 and two rounds the offsets are 8, 8, -8, 4, 4, -4, 2, 0.
      strength /= decay || 1;
      moves.to(step / 2, at(strength));
    }
    this.running = moves
      .to(step / 4, at(0))
      .call(() => this.stopShake())
      .start();
  }

  stopShake(): void {
    // Without a running shake the height isn't touched, so a node that was moved since `start`
    // stays where it is.
    if (!this.running) return;
    this.running.stop();
    this.running = undefined;
    this.node.y = this.originY;
  }
}
