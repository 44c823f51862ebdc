import { node } from '../../engine/prefab';
import { FAINT } from '../../ui/common/dialog/dialogFrame';
import { picture } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { helpAdPopup } from '../hall/helpAdPrefab';

export default helpAdPopup(
  'LineHintAdPopup',
  '提示',
  node('picture', picture('ui/line/pointing_hand')),
  text('offer', '看看这幅图该从哪里画起', { size: [500, 40], fontSize: 28, color: FAINT }),
);
