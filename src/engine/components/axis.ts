import type { Node } from '../Node';

/** What a node's two directions have in common, so that layouts and widgets say things once. */
export const HORIZONTAL = { place: 'x', size: 'width', anchor: 'anchorX', scale: 'scaleX' } as const;
export const VERTICAL = { place: 'y', size: 'height', anchor: 'anchorY', scale: 'scaleY' } as const;
export type Axis = typeof HORIZONTAL | typeof VERTICAL;

/** How far a node's origin lies from the lower end of a stretch that it covers. A mirrored node is turned around. */
export function originIn(length: number, node: Node, axis: Axis, isScaled = true): number {
  return length * (isScaled && node[axis.scale] < 0 ? 1 - node[axis.anchor] : node[axis.anchor]);
}
