import { engine } from '../../engine/Engine';
import { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';

/** Where the node is in the host's window: whole pixels of the host, from the upper left corner. */
export function rectInWindow(node: Node, windowWidth: number) {
  const { visible } = engine.screen;
  const scale = windowWidth / visible.width;
  const { x, y, width, height } = node.localRect();
  const from = node.toWorld(new Vec2(x, y));
  const to = node.toWorld(new Vec2(x + width, y + height));
  return {
    left: Math.round(from.x * scale),
    top: Math.round((visible.height - to.y) * scale),
    width: Math.round((to.x - from.x) * scale),
    height: Math.round((to.y - from.y) * scale),
  };
}
