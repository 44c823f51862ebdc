import { comp, node } from '../../../engine/prefab';
import { windowFrame } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { tabBar } from '../../../ui/prefabs/tabs';
import { SubViewHost } from '../../../ui/view/SubViewHost';

export default windowFrame(
  'ActDragonBoatTabPopup',
  '',
  node('host', { size: [720, 1076] }, fill({ top: 100, bottom: 104 }), comp(SubViewHost)),
  node('tabs', { size: [500, 80] }, fill({ bottom: 14, right: 16 }), tabBar('tabbar', { tab: [220, 72] })),
);
