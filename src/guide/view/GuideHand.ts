import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';

/** Units a second. */
const SPEED = 2000;
/** From the target back to where the next tap begins. */
const SWING = 30;
/** Seconds. */
const LIFT_TIME = 0.4;
const TAP_TIME = 0.1;

const hands = [1, 2, 3];

/** Degrees, clockwise. Low on the screen it points downwards, and far on the right to the right. */
function tiltAt({ x, y }: Vec2): number {
  if (y > -250) return 335;
  return x > 600 ? 150 : 200;
}

/** Goes to where the player should tap, and taps there until they do. */
export class GuideHand {
  constructor(
    private readonly hand: Node,
    /** Marks the place when the hand has arrived. */
    private readonly ring: Node,
  ) {}

  /** `handType` is that of the step. */
  point(handType = 0, target?: Vec2): void {
    this.rest();
    const isShown = target !== undefined && hands.includes(handType);
    this.hand.active = isShown;
    if (!isShown) this.ring.active = false;
    else this.goTo(target);
  }

  rest(): void {
    stopTweens(this.hand);
  }

  private goTo(target: Vec2): void {
    const { hand } = this;
    const tilt = tiltAt(target);
    const back = { x: target.x - SWING * Math.sin(toRadians(tilt)), y: target.y - SWING * Math.cos(toRadians(tilt)) };
    const { x, y } = target;
    if (target.distance(this.ring.position) > 1) this.ring.active = false;
    tween(hand)
      .to(target.distance(hand.position) / SPEED, { x, y, angle: -tilt }, { easing: 'circOut' })
      .call(() => {
        this.ring.position = target;
        this.ring.active = true;
        tween(hand)
          .to(LIFT_TIME, back, { easing: 'circOut' })
          .to(TAP_TIME, { x, y }, { easing: 'circIn' })
          .repeatForever()
          .start();
      })
      .start();
  }
}

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
