import { comp, node } from '../../engine/prefab';
import { sceneFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { tabBar } from '../../ui/prefabs/tabs';
import { SubViewHost } from '../../ui/view/SubViewHost';

export default sceneFrame(
  'SoulCastTabView',
  '铸 魂',
  'ui/bg/bg_soul_cave',
  node('host', { size: [720, 1280] }, fill(), comp(SubViewHost)),
  node(
    'foot',
    { at: [40, -578], size: [0, 88] },
    fill({ bottom: 18 }),
    tabBar('tabBar', { at: [40, 0], tab: [230, 84], iconSize: 44 }),
  ),
);
