import { NodeFinder } from '../../core/res/NodeFinder';
import { Label } from '../../engine/components/Label';
import { NodeUtil } from './NodeUtil';
import type { TabBar } from './TabBar';
import type { TabItem } from './TabItem';

// For tabs from `timedTabBar`, each of which also has a countdown.

export const countdownOn = ({ node }: TabItem): Label => NodeFinder.getNode(node, 'countdown')!.getComponent(Label)!;

/** The others are dimmed. */
export function lightUpTab({ items }: TabBar, shown: number): void {
  items.forEach((item, i) => {
    NodeUtil.setMaterialSwitch(item.node, i !== shown);
    countdownOn(item).node.color = i === shown ? item.selectedColor : item.normalColor;
  });
}
