import { ref } from '../../engine/prefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { text } from '../../ui/prefabs/texts';

export default popupFrame(
  'MagicResetPopup',
  '神兵重置',
  [600, 460],
  text('question', '重置后神兵恢复初始状态，并返还以下材料', { at: [0, 140], size: [520, 36], fontSize: 26 }),
  panel(
    'returnedBox',
    { at: [0, 14], size: [520, 170] },
    scrollList(
      'returned',
      { size: [490, 112] },
      { type: 'horizontal', spacingX: 14 },
      itemIcon('thing', {}, { touchEnabled: true }),
      { itemClassName: 'ItemIcon', alignCenter: true, emptyTip: ref('nothing') },
    ),
    text('nothing', '没有可返还的材料', { fontSize: 24, color: MUTED }),
  ),
  button('confirmBtn', '重 置', { at: [0, -150], color: 'green' }),
);
