import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { text } from '../../ui/prefabs/texts';

export default popupFrame(
  'HeroResetPopup',
  '灵将下阵',
  [600, 480],
  text('question', '是否重置等级？重置后返还以下材料', { at: [0, 150], size: [520, 36], fontSize: 26 }),
  panel(
    'returnedBox',
    { at: [0, 18], size: [520, 180] },
    scrollList(
      'returned',
      { size: [490, 112] },
      { type: 'horizontal', spacingX: 14 },
      itemIcon('thing', {}, { touchEnabled: true }),
      { itemClassName: 'ItemIcon', alignCenter: true },
    ),
    text('nothing', '没有可返还的材料', { fontSize: 24, color: MUTED }),
  ),
  button('keepBtn', '保留等级', { at: [-130, -160], color: 'blue' }),
  button('resetBtn', '重置等级', { at: [130, -160] }),
);
