import { comp, node } from '../../engine/prefab';
import { windowFrame } from '../../ui/prefabs/frames';
import { tabBar } from '../../ui/prefabs/tabs';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { PAGE } from './friendPrefabs';

export default windowFrame(
  'FriendView',
  '好友',
  tabBar('tabBar', { at: [0, 500], tab: [114, 64], spacing: 2, fontSize: 22 }),
  node('host', { at: [0, -26], size: PAGE }, comp(SubViewHost)),
);
