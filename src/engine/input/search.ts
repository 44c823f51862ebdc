import { InputBlocker } from '../components/InputBlocker';
import { Mask } from '../components/Mask';
import { ScrollView } from '../components/ScrollView';
import type { Vec2 } from '../math';
import type { Node } from '../Node';

/**
 * Offers a point to the nodes below it that take touches, from the topmost drawn one down, until one accepts it.
 * Drawing tricks don't matter: a transparent node is touched like any other.
 */
export function offerTouch(node: Node, point: Vec2, accept: (node: Node) => boolean): boolean {
  if (!node.active || !node.scaleX || !node.scaleY) return false;
  let isMasked = false;
  let takesTouches = hasTouchListener(node);
  for (const component of node.components) {
    if (!component.isLive) continue;
    if (component instanceof Mask) isMasked ||= !component.contains(point);
    else takesTouches ||= component instanceof InputBlocker || component instanceof ScrollView;
  }
  const { children } = node;
  if (!isMasked) {
    for (let i = children.length - 1; i >= 0; i--) if (offerTouch(children[i]!, point, accept)) return true;
  }
  return takesTouches && isHit(node, point) && accept(node);
}

function hasTouchListener(node: Node): boolean {
  return (
    node.hasListener('touch-end') ||
    node.hasListener('touch-start') ||
    node.hasListener('touch-move') ||
    node.hasListener('touch-cancel')
  );
}

export function isHit(node: Node, point: Vec2): boolean {
  if (node.hitTest) return node.hitTest(point);
  const matrix = node.worldMatrix();
  return !matrix.isFlat && node.localRect().contains(matrix.applyInverse(point));
}
