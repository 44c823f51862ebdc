import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { columnPopup } from '../../ui/prefabs/frames';
import { picture } from '../../ui/prefabs/pictures';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

export default columnPopup(
  'UnderworldDailyPopup',
  '每日奖励',
  { width: 680, spacing: 28 },
  node(
    'scene',
    { size: [640, 220] },
    picture('ui/underworld/banner_cavern'),
    node(
      'hoard',
      { at: [0, -92], scale: 0.9 },
      comp(SpinePlayer, { source: ResPath.effectPath('hoard_cyan'), defaultAction: 'daiji' }),
    ),
  ),
  itemGrid('rewards', { perRow: 5 }),
  button('claimBtn', '领取', { size: [240, 76], color: 'green' }),
);
