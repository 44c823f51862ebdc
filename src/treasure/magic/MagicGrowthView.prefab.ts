import { comp, node } from '../../engine/prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { tabBar } from '../../ui/prefabs/tabs';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { GROWTH } from './growthPrefabs';

export default popupFrame(
  'MagicGrowthView',
  '',
  [692, 1120],
  node('host', { at: [0, 32], size: GROWTH }, comp(SubViewHost)),
  iconButton('helpBtn', 'ui/common/btn_help', { at: [-298, 526], scale: 0.8 }),
  button('resetBtn', '重 置', { at: [-242, -504], size: [140, 68], color: 'blue' }),
  tabBar('tabbar', { at: [96, -502], tab: [144, 76] }),
);
