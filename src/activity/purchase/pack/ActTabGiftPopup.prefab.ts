import { ResPath } from '../../../core/res/ResPath';
import { comp, node } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { left, outlined } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPopup } from '../../view/actPage';
import { packPages } from './packNodes';

export default actPopup(
  'ActTabGiftPopup',
  '限时礼包',
  'gift_market',
  [680, 760],
  node(
    'chest',
    { at: [190, 160], scale: 0.9 },
    comp(SpinePlayer, { source: ResPath.spinePath('chest_gold'), defaultAction: 'daiji' }),
  ),
  outlined('slogan', '超值礼包', { at: [-286, 262], fontSize: 40, ...left }),
  outlined('worth', '', { at: [-286, 196], fontSize: 56, color: GOLD, ...left }),
  packPages({ at: [0, -104] }),
);
