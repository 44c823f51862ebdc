import { node } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { packPopup } from './packNodes';

const HERO = 41100401;

export default packPopup(
  'ActMilestonePackPopup',
  '步步高升',
  'summit_sunrise',
  heroModel('hero', { at: [-210, -92], scale: 0.9 }, { code: HERO }),
  node(
    'praiseBanner',
    { at: [86, 10], size: [400, 110] },
    plate('ui/common/shade'),
    outlined('praise', '', { size: [370, 90], fontSize: 30, lineHeight: 42, color: GOLD }),
  ),
);
