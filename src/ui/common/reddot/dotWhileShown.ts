import type { Node } from '../../../engine/Node';
import type { NodeOwner } from '../../view/NodeOwner';
import { type DotOptions, RedDotMgr } from './RedDotMgr';

/** For `onShow`: the node has the key's dot until the view hides. */
export function dotWhileShown(view: NodeOwner, key: number, node: Node, options?: DotOptions): void {
  if (RedDotMgr.Ins.attachDot(key, node, options)) view.untilHidden(() => RedDotMgr.Ins.detachDot(key));
}
