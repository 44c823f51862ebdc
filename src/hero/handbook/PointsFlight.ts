import { instantiate } from '../../engine/instantiate';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { NodePanel } from '../../ui/view/NodePanel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Seconds from one point to the next, and of each half of the way. */
const PAUSE = 0.18;
const GROW_TIME = 0.3;
const FLY_TIME = 0.3;

/** Points on their way from what the player has activated to where they count. */
export class PointsFlight extends NodePanel {
  /** Every point looks like it. */
  private readonly point = this.g('point');
  /** Lights up where they arrive. */
  private readonly landing = this.c('landing', SpinePlayer);
  private readonly flying = new Set<Node>();
  private readonly resting: Node[] = [];

  protected override onShow(): void {
    this.untilHidden(() => {
      for (const point of this.flying) this.rest(point);
      this.landing.node.active = false;
    });
  }

  /** Both places are in the world. */
  fly(count: number, from: PointLike, to: PointLike): void {
    const start = this.root!.toLocal(from);
    const end = this.root!.toLocal(to);
    this.landing.node.position = end;
    for (let i = 0; i < count; i++) {
      const point = this.resting.pop() ?? instantiate(this.point);
      this.flying.add(point);
      this.root!.addChild(point);
      Object.assign(point, { active: true, scaleX: 0, scaleY: 0, x: start.x, y: start.y });
      tween(point)
        .delay(PAUSE * i)
        .to(GROW_TIME, { scale: 2 }, { easing: 'backOut' })
        .to(FLY_TIME, { x: end.x, y: end.y, scale: 1 }, { easing: 'sineIn' })
        .call(() => this.land(point))
        .start();
    }
  }

  private land(point: Node): void {
    this.rest(point);
    const { node } = this.landing;
    node.active = true;
    this.landing.playOnce('idle', () => {
      node.active = false;
    });
  }

  private rest(point: Node): void {
    stopTweens(point);
    point.active = false;
    this.flying.delete(point);
    this.resting.push(point);
  }
}
