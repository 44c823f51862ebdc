import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';

/** From the middle of the screen: where the boss stands. */
const START = { x: 245, y: 174 };
const MIDDLE = { x: 0, y: 0 };

// Seconds. Each box starts a little later than the one before.
const GAP = 0.2;
const TO_MIDDLE = 0.3;
const REST = 0.2;
const TO_CORNER = 0.4;

/** Boxes that fly from the boss by way of the middle to the one that counts them. */
export class BoxFlights {
  private copies: Node[] = [];
  private sent = 0;

  constructor(private readonly target: Node) {}

  /** `onLanded` hears which one it was, from 1 on. */
  send(onLanded: (no: number) => void): void {
    const { target } = this;
    const no = ++this.sent;
    const box = instantiate(target);
    const { x, y } = target;
    Object.assign(box, { opacity: 0, scale: 0.7 });
    box.setPosition(START.x, START.y);
    target.parent!.addChild(box);
    this.copies.push(box);
    const side = { x: x / 2 - 80, y: y / 2 + 80 };
    tween(box)
      .delay(GAP * no)
      .set({ opacity: 100 })
      .parallel(
        tween<Node>().bezier(TO_MIDDLE, START, { x: 0, y: START.y }, MIDDLE),
        tween<Node>().to(TO_MIDDLE, { scale: 1.5, opacity: 255 }),
      )
      .delay(REST)
      .parallel(tween<Node>().bezier(TO_CORNER, MIDDLE, side, { x, y }), tween<Node>().to(TO_CORNER, { scale: 0.7 }))
      .call(() => {
        box.destroy();
        onLanded(no);
      })
      .start();
  }

  clear(): void {
    for (const box of this.copies.splice(0)) if (box.isValid) box.destroy();
    this.sent = 0;
  }
}
