import type { Component } from '../../engine/Component';
import type { Node } from '../../engine/Node';
import { findByName } from '../../engine/prefab';
import type { AnyClass } from '../../engine/registry';
import { ClassUtil } from '../base/ClassUtil';

/**
 * Finds the parts of a view or panel: by name, the first in pre-order, or by path from the root.
 * With a cache, a part that was found stays the answer, even if the tree changes.
 */
export class NodeFinder {
  private _root?: Node;
  private cacheNodes = false;
  private cacheComps = false;
  private readonly nodeCache = new Map<string, Node>();
  private readonly compCache = new Map<string, Component>();

  static getNode(root: Node | null | undefined, name: string): Node | undefined {
    if (!root) return undefined;
    return name.includes('/') ? root.find(name) : findByName(root, name);
  }

  constructor(root?: Node, cacheNodes = false, cacheComps = false) {
    if (root) this.init(root, cacheNodes, cacheComps);
  }

  init(root: Node, cacheNodes = false, cacheComps = false): void {
    this._root = root;
    this.cacheNodes = cacheNodes;
    this.cacheComps = cacheComps;
  }

  get Root(): Node | undefined {
    return this._root;
  }

  getNode(name: string): Node | undefined {
    const node = this.nodeCache.get(name) ?? NodeFinder.getNode(this._root, name);
    if (node && this.cacheNodes) this.nodeCache.set(name, node);
    return node;
  }

  getComp<T extends Component>(name: string, type: AnyClass<T>): T | undefined {
    const key = `${name}_${ClassUtil.getClassName(type)}`;
    const component = (this.compCache.get(key) as T | undefined) ?? this.getNode(name)?.getComponent(type);
    if (component && this.cacheComps) this.compCache.set(key, component);
    return component;
  }

  /** Destroys the root as well. */
  dispose(): void {
    this._root?.destroy();
    this._root = undefined;
    this.nodeCache.clear();
    this.compCache.clear();
  }
}
