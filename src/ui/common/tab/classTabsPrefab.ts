import { comp, type NodeProps, type PrefabNode } from '../../../engine/prefab';
import { tabBar } from '../../prefabs/tabs';
import { TabBar } from '../../widgets/TabBar';
import { ClassTabs } from './ClassTabs';

/** The six classes side by side, 636 wide: `classTabs('classes', { at: [0, 480] })`. */
export function classTabs(name: string, props: NodeProps = {}): PrefabNode {
  const bar = tabBar(name, { tab: [104, 84], spacing: 2, fontSize: 20, ...props });
  return { ...bar, components: bar.components.map(part => (part.cls === TabBar ? comp(ClassTabs) : part)) };
}
