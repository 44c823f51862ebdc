import { RandomUtil } from '../../../core/math/RandomUtil';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';

/** A jump is at least so high. */
const LEAST_HEIGHT = 360;

/** Moves a node towards the point above its way, and from there to its end. */
export function arc(seconds: number, from: PointLike, over: PointLike, to: PointLike): Tween<Node> {
  // one point pulls like two that lie two thirds of the way towards it
  const near = ({ x, y }: PointLike) => ({ x: x + ((over.x - x) * 2) / 3, y: y + ((over.y - y) * 2) / 3 });
  return tween<Node>().bezier(seconds, near(from), near(to), to);
}

/** Lets something jump up from its place, turn over once and fall down beside it. */
export function dropArc(node: Node, distance: number, scale: number, seconds: number): void {
  const { x, y } = node;
  const end = {
    x: x + distance * RandomUtil.randomPlusMinus(),
    y: y + 0.2 * distance * RandomUtil.randomPlusMinus(),
  };
  const top = { x: (x + end.x) / 2, y: Math.max(y, end.y) + Math.max(2 * distance, LEAST_HEIGHT) };
  const angle = (360 + RandomUtil.rangeInt(0, 15)) * (end.x > x ? -1 : 1);
  tween(node)
    .parallel(arc(seconds, { x, y }, top, end), tween<Node>().to(seconds, { angle, scale }))
    .start();
}
