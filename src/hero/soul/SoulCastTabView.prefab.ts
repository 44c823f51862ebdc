import { comp, node } from '../../engine/prefab';
import { sceneFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { SubViewHost } from '../../ui/view/SubViewHost';

const TAB = [230, 92] as const;

/** Their texts are bright, so the selected one is dark, too. */
const tabs = tabBar('tabBar', { at: [40, 0], tab: TAB, iconSize: 40, fontSize: 24 });
const [tab] = tabs.children;
tab!.children[0] = node('selected', { size: TAB }, plate('ui/common/selection'));

export default sceneFrame(
  'SoulCastTabView',
  '铸 魂',
  'ui/bg/bg_soul_cave',
  node('host', { size: [720, 1280] }, fill(), comp(SubViewHost)),
  node('foot', { at: [40, -578], size: [0, 88] }, fill({ bottom: 18 }), tabs),
);
