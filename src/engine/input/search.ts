import { InputBlocker } from '../components/InputBlocker';
import { Mask } from '../components/Mask';
import { ScrollView } from '../components/ScrollView';
import { engine } from '../Engine';
import { type PointLike, Rect, type Vec2 } from '../math';
import type { Node } from '../Node';

/** CSS pixels that a finger needs to hit something, however small it is drawn. */
const FINGER = 40;

/**
 * Offers a point to the nodes below it that take touches, from the topmost drawn one down, until one accepts it.
 * Drawing tricks don't matter: a transparent node is touched like any other. `miss` hears of those on the way that a
 * finger may have meant though it came down beside them.
 */
export function offerTouch(
  node: Node,
  point: Vec2,
  accept: (node: Node) => boolean,
  miss: (node: Node) => void,
): boolean {
  if (!node.active || !node.scaleX || !node.scaleY) return false;
  let isMasked = false;
  const listens = hasTouchListener(node);
  let takesTouches = listens;
  for (const component of node.components) {
    if (!component.isLive) continue;
    if (component instanceof Mask) isMasked ||= !component.contains(point);
    else takesTouches ||= component instanceof InputBlocker || component instanceof ScrollView;
  }
  const { children } = node;
  if (!isMasked) {
    for (let i = children.length - 1; i >= 0; i--) if (offerTouch(children[i]!, point, accept, miss)) return true;
  }
  if (takesTouches && isHit(node, point)) return accept(node);
  if (listens && !node.hitTest && !node.touchThrough && isNear(node, point)) miss(node);
  return false;
}

/**
 * The one beside which the finger came down, if it is smaller than a finger and lies free or on what was hit. Of two that
 * lie in each other it is the inner one, which comes first.
 */
export function nearest(missed: readonly Node[], hit: Node | undefined, point: PointLike): Node | undefined {
  const ground = hit?.worldRect();
  const found: { node: Node; rect: Rect }[] = [];
  for (const node of missed) {
    const rect = node.worldRect();
    if ((!ground || holds(ground, rect)) && !found.some(inner => holds(rect, inner.rect))) found.push({ node, rect });
  }
  return found.sort((one, other) => gap(one.rect, point) - gap(other.rect, point))[0]?.node;
}

const holds = (outer: Rect, inner: Rect) =>
  inner.x >= outer.x && inner.right <= outer.right && inner.y >= outer.y && inner.top <= outer.top;

const gap = (rect: Rect, { x, y }: PointLike) =>
  Math.hypot(Math.max(rect.x - x, 0, x - rect.right), Math.max(rect.y - y, 0, y - rect.top));

function isNear(node: Node, point: Vec2): boolean {
  const matrix = node.worldMatrix();
  return !matrix.isFlat && touchArea(node).contains(matrix.applyInverse(point));
}

/** In the node's own space: its rectangle, with as much around it as a finger needs. */
export function touchArea(node: Node): Rect {
  const { x, y, width, height } = node.localRect();
  const { a, b, c, d } = node.worldMatrix();
  const finger = FINGER / engine.screen.scale;
  const across = Math.max(0, finger / Math.hypot(a, b) - width) / 2;
  const along = Math.max(0, finger / Math.hypot(c, d) - height) / 2;
  if (!width || !height) return new Rect(x, y, width, height);
  return new Rect(x - across, y - along, width + 2 * across, height + 2 * along);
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
