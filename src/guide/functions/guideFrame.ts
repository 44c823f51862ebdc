import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { type PointLike, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { UIMgr } from '../../ui/view/UIMgr';
import { GuideRect } from '../shapes/GuideRect';

/**
 * Targets are found in the tutorial's own frame, whose origin is the upper right corner of the screen: its lower left
 * corner is (-width, -height). `GuideView` maps them into its touch layer, whose origin is the middle.
 */
export function screenSize(): Vec2 {
  const layer = UIMgr.Ins.getLayerNode(ViewLayerType.Guide);
  return layer ? layer.worldRect().center.mul(2) : new Vec2();
}

export const fromWorld = (point: PointLike): Vec2 => new Vec2(point.x, point.y).sub(screenSize());

/** Around the node as it is seen, whatever its anchor. */
export function rectAround(node: Node): GuideRect {
  const { center, width, height } = node.worldRect();
  return new GuideRect(fromWorld(center), width, height);
}

/** All that can be seen. */
export function wholeScreen(): GuideRect {
  const { x, y } = screenSize();
  return new GuideRect({ x: -x / 2, y: -y / 2 }, x, y);
}
