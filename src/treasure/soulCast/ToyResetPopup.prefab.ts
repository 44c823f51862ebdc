import { ResPath } from '../../core/res/ResPath';
import { comp, node, ref } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

export default popupFrame(
  'ToyResetPopup',
  '铸魂重置',
  [660, 960],
  node('held', { at: [0, 400] }, row(), costList('costs')),
  node(
    'altar',
    { at: [0, 200] },
    node(
      'circle',
      { at: [0, -60], scale: 1.3 },
      comp(SpinePlayer, { source: ResPath.effectPath('circle_purple'), defaultAction: 'idle1' }),
    ),
    node(
      'pickArea',
      { size: [220, 220] },
      comp(ScaleButton),
      node('plus', { size: [150, 150] }, plate('ui/common/slot'), node('plusSign', picture('ui/common/btn_plus'))),
      itemIcon('thing', { scale: 1.5 }, { showNum: false, showLevel: false }),
    ),
    node(
      'burst',
      { scale: 1.6, active: false },
      comp(SpinePlayer, { source: ResPath.effectPath('burst_gold'), timeScale: 1.4 }),
    ),
  ),
  text('returnedTitle', '重置后返还', { at: [0, 8], fontSize: 26, color: GOLD }),
  panel(
    'returnedPanel',
    { at: [0, -140], size: [600, 250] },
    scrollList(
      'returned',
      { size: [570, 230] },
      { type: 'grid', spacingX: 14, spacingY: 12, paddingTop: 6 },
      itemIcon('cell', {}, { touchEnabled: true }),
      { itemClassName: 'ItemIcon', emptyTip: ref('emptyTip') },
    ),
    text('emptyTip', '选择宝物或神兵后显示', { fontSize: 24, color: MUTED }),
  ),
  costButton('resetBtn', '重 置', { at: [0, -360], size: [260, 100], color: 'red', fontSize: 30 }),
);
