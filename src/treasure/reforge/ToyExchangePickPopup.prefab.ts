import { comp, node, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ToyExchangePickItem } from './ToyExchangePickItem';

export default popupFrame(
  'ToyExchangePickPopup',
  '选择宝物',
  [640, 860],
  scrollList(
    'toys',
    { at: [0, -16], size: [580, 770] },
    { type: 'grid', spacingX: 12, spacingY: 16 },
    node(
      'toy',
      { size: [136, 160] },
      comp(ToyExchangePickItem, { icon: ref('toyItem', ItemIcon), levelLabel: ref('level', GameLabel) }),
      itemIcon('toyItem', { at: [0, 18] }, { showNum: false, showName: true }),
      outlined('level', '', { at: [46, 58], anchor: [1, 0.5], fontSize: 22 }),
    ),
    { itemClassName: 'ToyExchangePickItem', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '没有其他可以置换的宝物，去炼宝炉炼制吧', { active: false, fontSize: 26, color: MUTED }),
);
