import { comp, node } from '../../../engine/prefab';
import { iconButton } from '../../prefabs/buttons';
import { plate } from '../../prefabs/pictures';
import { tabBar } from '../../prefabs/tabs';
import { SubViewHost } from '../../view/SubViewHost';

const HEIGHT = 960;

export default node(
  'TabPopup',
  { size: [680, HEIGHT] },
  tabBar('tabbar', { at: [0, HEIGHT / 2 + 32] }),
  node('frame', { size: [680, HEIGHT] }, plate('ui/common/popup')),
  node('host', { size: [640, HEIGHT - 40] }, comp(SubViewHost)),
  iconButton('closeBtn', 'ui/common/btn_close', { at: [316, HEIGHT / 2 - 24] }),
);
