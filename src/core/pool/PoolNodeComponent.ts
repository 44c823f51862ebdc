import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseComponent } from '../base/BaseComponent';
import { RegisterClass } from '../base/RegisterClass';
import { List } from '../collections/List';
import { NodePoolMgr } from './NodePoolMgr';
import { NodePoolType } from './NodePoolType';

/** Stands beside a list whose cells come from a shared pool. */
@RegisterClass('PoolNodeComponent')
export class PoolNodeComponent extends BaseComponent {
  @field poolType = NodePoolType.None;
  /** Taken out and not yet given back. */
  private readonly _nodes = new List<Node>();

  /** Nothing when none waits; then the list makes a cell itself. */
  getNode(): Node | undefined {
    if (this.poolType === NodePoolType.None) return undefined;
    const node = NodePoolMgr.Ins.get(this.poolType);
    if (node) this._nodes.add(node);
    return node;
  }

  returnNode(node: Node): void {
    if (this.poolType === NodePoolType.None) return;
    NodePoolMgr.Ins.put(this.poolType, node);
    this._nodes.remove(node);
  }

  returnAll(): void {
    for (const node of this._nodes.toArray()) this.returnNode(node);
  }
}
