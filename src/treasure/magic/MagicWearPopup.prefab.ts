import { ref } from '../../engine/prefab';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { text } from '../../ui/prefabs/texts';
import { MagicChoiceItem } from './MagicChoiceItem';
import { magicRow } from './magicPrefabs';

export default popupFrame(
  'MagicWearPopup',
  '选择神兵',
  [640, 900],
  scrollList(
    'weapons',
    { at: [0, -16], size: [580, 796] },
    { type: 'vertical', spacingY: 8 },
    magicRow('weapon', MagicChoiceItem, {}),
    { itemClassName: 'MagicChoiceItem', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '暂无可穿戴的神兵', { fontSize: 28 }),
);
