import { comp, node } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { FOOT } from './figureStage';

export default node(
  'SummonerView',
  { size: [720, 1280] },
  fill(),
  node('floor', { size: [720, 1280], color: '#241712' }, fill(), plate('ui/common/white')),
  node('host', { size: [720, 1280 - FOOT] }, fill({ left: 0, right: 0, top: 0, bottom: FOOT }), comp(SubViewHost)),
  node(
    'foot',
    { size: [720, 100] },
    fill({ bottom: 8 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    tabBar('tabbar', { at: [52, 0], tab: [180, 84] }),
  ),
);
