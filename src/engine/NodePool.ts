import type { Component } from './Component';
import type { Node } from './Node';
import type { AnyClass } from './registry';

interface Pooled {
  reuse?(): void;
  unuse?(): void;
}

/** Keeps nodes outside the tree for reuse; the one given back last leaves first. */
export class NodePool {
  private nodes: Node[] = [];

  /** The handler's `unuse` and `reuse` are called on the way in and out. */
  constructor(private readonly handler?: AnyClass<Component> | string) {}

  get size(): number {
    return this.nodes.length;
  }

  put(node: Node): void {
    if (!node.isValid || this.nodes.includes(node)) return;
    node.removeFromParent();
    this.handlerOf(node)?.unuse?.();
    this.nodes.push(node);
  }

  get(): Node | undefined {
    let node = this.nodes.pop();
    while (node && !node.isValid) node = this.nodes.pop();
    if (node) this.handlerOf(node)?.reuse?.();
    return node;
  }

  clear(): void {
    for (const node of this.nodes.splice(0)) node.destroy();
  }

  private handlerOf(node: Node): Pooled | undefined {
    const handler = this.handler;
    if (!handler) return undefined;
    return (typeof handler === 'string' ? node.getComponent(handler) : node.getComponent(handler)) as
      | Pooled
      | undefined;
  }
}
