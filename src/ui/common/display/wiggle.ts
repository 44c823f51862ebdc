import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';

/** Something can be claimed here: it shakes now and then, until it is told to rest. */
export function wiggle(node: Node, isOn: boolean): void {
  stopTweens(node);
  node.angle = 0;
  if (!isOn) return;
  const shakes = tween<Node>().to(0.1, { angle: -5 }).to(0.1, { angle: 5 }).repeat(3);
  tween(node).sequence(shakes).to(0.1, { angle: 0 }).delay(0.4).repeatForever().start();
}
