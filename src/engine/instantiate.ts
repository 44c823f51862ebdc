import { Prefab } from './assets/Prefab';
import { copyNode } from './copy';
import type { Node } from './Node';

/** A new node without a parent: from a prefab, or as a copy of a node with everything below it. */
export function instantiate(source: Prefab | Node): Node {
  return source instanceof Prefab ? source.build() : copyNode(source);
}
