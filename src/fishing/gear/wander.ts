import { RandomUtil } from '../../core/math/RandomUtil';
import type { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';

/** Units a second. */
const SPEED = 40;
/** Seconds, also where there is no way to go. */
const SHORTEST = 0.5;
const TRIES = 100;

/**
 * The figure swims about in its parent, whose origin is the lower left corner, until its tweens are stopped. Each leg leads
 * up or down by `depth` at most.
 */
export function wander(figure: Node, depth: number): void {
  const { x, y, width, scaleX } = figure;
  const water = figure.parent!;
  const size = Math.abs(scaleX);
  let goalX = x;
  for (let i = 0; i < TRIES && Math.abs(goalX - x) < width * size; i++) goalX = RandomUtil.rangeInt(0, water.width);
  const goalY = Math.min(Math.max(0, y + RandomUtil.rangeInt(-depth, depth)), water.height);
  const seconds = Math.max(SHORTEST, Math.hypot(goalX - x, goalY - y) / SPEED);
  tween(figure)
    .set({ scaleX: goalX > x ? size : -size })
    .to(seconds, { x: goalX, y: goalY })
    .call(() => wander(figure, depth))
    .start();
}
