import { ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { text } from '../../ui/prefabs/texts';
import { MagicStarMaterialItem } from './MagicStarMaterialItem';
import { choiceMarks, magicRow } from './magicPrefabs';

export default popupFrame(
  'MagicStarMaterialPopup',
  '选择材料',
  [640, 1000],
  scrollList(
    'materials',
    { at: [0, 32], size: [580, 800] },
    { type: 'vertical', spacingY: 8 },
    magicRow('material', MagicStarMaterialItem, { lockImg: ref('lock'), chosen: ref('chosen') }, ...choiceMarks()),
    { itemClassName: 'MagicStarMaterialItem', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '暂无可用材料', { fontSize: 28 }),
  text('countLabel', '', { at: [-150, -432], fontSize: 26 }),
  button('confirmBtn', '确 定', { at: [130, -432], color: 'green' }),
);
