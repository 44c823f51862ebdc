/*
 * Hands out a waiting node first and falls back to instantiating a prefab. A node goes back under
 * the `name` it has at that moment, so renaming it after it was taken files it in another pool.
 */
import type { Prefab } from '../../engine/assets/Prefab';
import { instantiate } from '../../engine/instantiate';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { NodePool } from '../../engine/NodePool';
import { single } from '../base/single';

/** Nodes kept for reuse under the name that their prefab and its root share. */
export class PrefabNodePool {
  static get ins() {
    return single(PrefabNodePool);
  }

  private readonly pools = new Map<string, NodePool>();
  private readonly prefabs = new Map<string, Prefab>();

  registerPrefab(name: string, prefab: Prefab): void {
    this.prefabs.set(name, prefab);
  }

  getPrefab(name: string): Prefab | undefined {
    return this.prefabs.get(name);
  }

  getNodeOfPrefab(prefab: Prefab, parent?: Node): Node {
    // Never null, because a prefab in hand can be instantiated even if it was never registered.
    return this.getNode(prefab, parent)!;
  }

  /** Null when no node waits under the name and no prefab is registered for it. */
  getNode(prefabOrName: Prefab | string, parent?: Node, position?: PointLike): Node | null {
    const name = typeof prefabOrName === 'string' ? prefabOrName : prefabOrName.data.name;
    const prefab = typeof prefabOrName === 'string' ? this.prefabs.get(name) : prefabOrName;
    const node = this.poolOf(name).get() ?? (prefab ? instantiate(prefab) : null);
    // Without a parent the node is returned as it is: it is not activated, and a given position is
    // ignored.
    if (node && parent) {
      node.parent = parent;
      node.active = true;
      if (position) node.position = position;
    }
    return node;
  }

  putNode(node: Node): void {
    this.poolOf(node.name).put(node);
  }

  clearPool(name: string): void {
    this.pools.get(name)?.clear();
  }

  private poolOf(name: string): NodePool {
    let pool = this.pools.get(name);
    // Even a lookup that ends in null leaves an empty pool behind for that name.
    if (!pool) this.pools.set(name, (pool = new NodePool()));
    return pool;
  }
}
