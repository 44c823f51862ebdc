import { comp, node } from '../../engine/prefab';
import { windowFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { tabBar } from '../../ui/prefabs/tabs';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { PAGE } from './friendPrefabs';

const tabs = tabBar('tabBar', { at: [0, 500], tab: [114, 64], spacing: 2, fontSize: 22 });
tabs.components.push(fill({ top: 108 }));

export default windowFrame(
  'FriendView',
  '好友',
  tabs,
  node('host', { at: [0, -26], size: PAGE }, fill({ top: 176, bottom: 124 }), comp(SubViewHost)),
);
