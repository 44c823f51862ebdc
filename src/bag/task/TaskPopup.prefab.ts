import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { outlined } from '../../ui/prefabs/texts';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { PAGE } from './taskPrefabs';

const HEIGHT = 1080;

export default node(
  'TaskPopup',
  { size: [680, HEIGHT] },
  plate('ui/common/popup'),
  comp(InputBlocker),
  node('titleBar', { at: [0, HEIGHT / 2 - 4], size: [420, 76] }, plate('ui/common/title_bar')),
  outlined('titleLb', '', { at: [0, HEIGHT / 2], size: [300, 52], fontSize: 34, color: GOLD }),
  tabBar('tabBar', { at: [0, 450], tab: [200, 68] }),
  node('host', { at: [0, -48], size: PAGE }, comp(SubViewHost)),
  iconButton('backBtn', 'ui/common/btn_close', { at: [316, HEIGHT / 2 - 24] }),
);
