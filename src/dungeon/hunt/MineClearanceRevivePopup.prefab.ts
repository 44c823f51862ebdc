import { comp, node, ref } from '../../engine/prefab';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { costButton } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { picture } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { MineClearanceReviveItem } from './MineClearanceReviveItem';

const cell = node(
  'fallen',
  { size: [116, 150] },
  comp(MineClearanceReviveItem, { icon: ref('fallenIcon', ItemIcon), picked: ref('fallenPicked') }),
  itemIcon('fallenIcon', { at: [0, 16] }, { showNum: false, showName: true }, 'ui/common/shade'),
  node(
    'fallenMark',
    { at: [38, -18], scale: 0.8 },
    picture('ui/common/checkbox'),
    node('fallenPicked', { active: false }, picture('ui/common/tick')),
  ),
);

export default dialogFrame(
  'MineClearanceRevivePopup',
  '提 示',
  680,
  text('hint', '可选择复活下列已阵亡灵将', { size: [560, 40], fontSize: 28, color: INK }),
  layoutList('heroes', { size: [0, 150] }, { type: 'horizontal', spacingX: 10 }, cell),
  text('nobody', '没有阵亡的灵将', { size: [560, 60], fontSize: 24, color: FAINT }),
  costButton('reviveBtn', '复 活', { color: 'green' }),
);
