import type { Node } from './Node';

/** What a node tells the display about itself. */
export enum Change {
  /** Scale or angle. */
  Transform = 1,
  /** Opacity, active state or one of the draw-hide flags. */
  Visibility = 2,
  /** Children came, went or changed places. */
  Children = 4,
  /** Its own picture: size, anchor, colour, or what a render component shows. */
  Look = 8,
  /** Components came or went. */
  Components = 16,
  /** Destroyed: the display frees what it keeps for the node. */
  Gone = 32,
}

export interface NodeDisplay {
  /** By far the most frequent change, so it takes the short way. */
  move(x: number, y: number): void;
}

let changed: Node[] = [];

/** Only nodes that the display already knows report; the others are read whole when they appear. */
export function markChanged(node: Node, change: Change): void {
  if (node.display === undefined) return;
  if (node.changes === 0) changed.push(node);
  node.changes |= change;
}

/** Hands out the changed nodes and starts a new list. The display resets each node's `changes`. */
export function takeChanges(): Node[] {
  const nodes = changed;
  changed = [];
  return nodes;
}
