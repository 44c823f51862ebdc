import type { Node } from '../../engine/Node';
import { NodePool } from '../../engine/NodePool';
import { BaseComponent } from '../base/BaseComponent';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import { Dictionary } from '../collections/Dictionary';
import { TrackedDispatcher } from '../events/TrackedDispatcher';
import { NodePoolType } from './NodePoolType';

/** A pool takes one node more than its size. The handler's `reuse` and `unuse` are called on the way out and in. */
const config: Record<NodePoolType, { size: number; handler?: string | typeof BaseComponent }> = {
  [NodePoolType.None]: { size: 25 },
  [NodePoolType.BattleHero]: { size: 18, handler: 'HeroUnitView' },
  [NodePoolType.IconStars]: { size: 25, handler: 'StarBar' },
  [NodePoolType.BagItemIcon]: { size: 25, handler: 'BagItemIcon' },
  [NodePoolType.BattleFloatText]: { size: 13, handler: BaseComponent },
  [NodePoolType.BattleMsgText]: { size: 30, handler: BaseComponent },
  [NodePoolType.UnitInfoBar]: { size: 13, handler: 'UnitHeadBar' },
};

/** Nodes that many screens show, kept for reuse by kind. */
@RegisterClass('NodePoolMgr')
export class NodePoolMgr extends TrackedDispatcher {
  static get Ins() {
    return single(NodePoolMgr);
  }

  private readonly pools = new Dictionary<NodePoolType, NodePool>();

  constructor() {
    super();
    this.init();
  }

  init(): void {
    for (const type of Object.values(NodePoolType)) {
      if (typeof type === 'number' && !this.pools.contains(type)) {
        this.pools.add(type, new NodePool(config[type].handler));
      }
    }
  }

  /** Nothing when none waits; then the caller makes its own. */
  get(type: NodePoolType): Node | undefined {
    return this.pools.getByKey(type)?.get();
  }

  put(type: NodePoolType, node: Node | null | undefined): void {
    const pool = this.pools.getByKey(type);
    if (!pool || !node?.isValid) return;
    if (pool.size > config[type].size) node.destroy();
    else pool.put(node);
  }

  poolSize(type: NodePoolType): number {
    return this.pools.getByKey(type)?.size ?? 0;
  }

  clear(): void {
    for (const pool of this.pools.getValues()) pool.clear();
  }

  override report() {
    let nodes = 0;
    for (const pool of this.pools.getValues()) nodes += pool.size;
    return { size: 0, tip: `节点池${this.pools.length}种共${nodes}个Node` };
  }
}
