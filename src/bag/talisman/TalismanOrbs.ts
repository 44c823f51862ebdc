import { RandomUtil } from '../../core/math/RandomUtil';
import { instantiate } from '../../engine/instantiate';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';

/** Degrees between two orbs, which stand around the gate. */
const STEP = 30;
const RADIUS = 250;
const CENTRE = { x: 0, y: 60 };
const HIDDEN = { ...CENTRE, scaleX: 0.3, scaleY: 0.3, opacity: 0 };
/** Seconds between two that are taken in. */
const PAUSE = 0.12;

/** From left to right, with the middle one above the gate. */
export function orbPlaces(count: number): PointLike[] {
  const first = 90 + Math.floor((STEP * (count - 1)) / 2);
  return Array.from({ length: count }, (_, i) => {
    const angle = ((first - STEP * i) * Math.PI) / 180;
    return { x: CENTRE.x + RADIUS * Math.cos(angle), y: CENTRE.y + RADIUS * Math.sin(angle) };
  });
}

/** Talisman points on their way from the gate to the bar: they fly out, hover, and are taken in one after the other. */
export class TalismanOrbs {
  private readonly pool: Node[] = [];
  private out: Node[] = [];

  constructor(
    private readonly layer: Node,
    /** Each orb looks like it. */
    private readonly model: Node,
  ) {}

  get count(): number {
    return this.out.length;
  }

  sendOut(count: number, onOut: () => void): void {
    this.clear();
    let left = count;
    this.out = orbPlaces(count).map((place, i) => {
      const orb = (this.pool[i] ??= instantiate(this.model));
      this.layer.addChild(orb);
      Object.assign(orb, HIDDEN);
      tween(orb)
        .delay(RandomUtil.randomRange(0, 0.15))
        .set({ opacity: 255 })
        .to(0.3, { ...place, scaleX: 1, scaleY: 1 }, { easing: 'backOut' })
        .delay(0.2)
        .call(() => {
          hover(orb);
          if (!--left) onOut();
        })
        .start();
      return orb;
    });
  }

  /** Along a curve over the gate. */
  takeIn(end: PointLike, onOne: () => void, onAll: () => void): void {
    let left = this.out.length;
    this.out.forEach((orb, i) => {
      const arrive = () => {
        orb.removeFromParent();
        onOne();
        if (--left) return;
        this.clear();
        onAll();
      };
      const fly = () => {
        stopTweens(orb);
        tween(orb)
          .parallel(
            tween<Node>().bezier(0.26, { x: 0, y: 55 }, { x: end.x, y: 55 }, end),
            tween<Node>().to(0.26, { scaleX: 0.75, scaleY: 0.75 }),
          )
          .call(arrive)
          .start();
      };
      tween<TalismanOrbs>(this)
        .delay(PAUSE * i)
        .call(fly)
        .start();
    });
  }

  clear(): void {
    stopTweens(this);
    for (const orb of this.out) {
      stopTweens(orb);
      orb.removeFromParent();
    }
    this.out = [];
  }

  dispose(): void {
    this.clear();
    for (const orb of this.pool.splice(0)) orb.destroy();
  }
}

function hover(orb: Node): void {
  tween(orb)
    .by(0.4, { y: 15 }, { easing: 'quadOut' })
    .by(0.4, { y: -15 }, { easing: 'quadIn' })
    .by(0.4, { y: -15 }, { easing: 'quadOut' })
    .by(0.4, { y: 15 }, { easing: 'quadIn' })
    .repeatForever()
    .start();
}
