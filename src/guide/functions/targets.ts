import { Vec2 } from '../../engine/math';
import { Node } from '../../engine/Node';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { UIMgr } from '../../ui/view/UIMgr';
import { GuideCircle } from '../shapes/GuideCircle';
import { GuideRect } from '../shapes/GuideRect';
import { type GuideFunctions, toNumber } from './GuideFunctions';
import { fromWorld, rectAround, wholeScreen } from './guideFrame';

/** Below a node, or in the open view of that name. */
function find(place: unknown, name: unknown): Node | undefined {
  if (place instanceof Node) return place.getChild(String(name));
  return UIMgr.Ins.getView(String(place))?.getElm(String(name));
}

/** A hidden button is no target. */
const isThere = (node: unknown): node is Node => node instanceof Node && node.activeInHierarchy;

const isPoint = (value: unknown): value is Vec2 => value instanceof Vec2;

/** Where something is: nodes, points, and the shapes that the player may touch. */
export const targetFunctions: GuideFunctions = {
  findNode: ([place, name]) => find(place, name),

  nodePos([place, name]) {
    const node = find(place, name);
    return isThere(node) ? fromWorld(node.toWorld()) : new Vec2();
  },

  /** Without a size while the view is on its way. */
  nodeRect([place, name]) {
    const node = find(place, name);
    const isMoving = !(place instanceof Node) && UIMgr.Ins.getView(String(place))?.inTransition;
    return isThere(node) && !isMoving ? rectAround(node) : new GuideRect(new Vec2(), 0, 0);
  },

  rectOf: ([node]) => (isThere(node) ? rectAround(node) : undefined),

  /** Around a point of the world, which moves into the tutorial's frame. */
  getRect([point, width, height, dx, dy]) {
    if (!isPoint(point)) return undefined;
    point.copy(fromWorld(point));
    return new GuideRect(point.add({ x: toNumber(dx), y: toNumber(dy) }), toNumber(width), toNumber(height));
  },

  screenRect: ([flag]) => Object.assign(wholeScreen(), { valid: toNumber(flag) === 1 }),

  circleAt: ([point, radius, dx, dy]) =>
    isPoint(point) ? new GuideCircle(point.add({ x: toNumber(dx), y: toNumber(dy) }), toNumber(radius)) : undefined,

  /** With so much room around both. */
  rectBetween([a, b, dx, dy, pad]) {
    if (!isPoint(a) || !isPoint(b)) return undefined;
    const middle = a.add(b).mul(0.5);
    const room = 2 * toNumber(pad);
    return new GuideRect(
      middle.add({ x: toNumber(dx), y: toNumber(dy) }),
      Math.abs(a.x - b.x) + room,
      Math.abs(a.y - b.y) + room,
    );
  },

  /** Of a list, the cell of that row. */
  childAt([node, index]) {
    if (!(node instanceof Node)) return undefined;
    const list = node.getComponent(ScrollListView);
    return list ? list.getCellNode(toNumber(index)) : node.children[toNumber(index)];
  },

  childRect([node, index]) {
    const child = node instanceof Node ? node.children[toNumber(index)] : undefined;
    return isThere(child) ? rectAround(child) : undefined;
  },
};
