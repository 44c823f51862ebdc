import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { columnPopup } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';

export default columnPopup(
  'ActGiftingRewardPopup',
  '礼包预览',
  { width: 680, spacing: 16 },
  scrollList(
    'list',
    { size: [624, 166] },
    {
      type: 'grid',
      spacingX: 40,
      spacingY: 55.78,
      paddingTop: 4,
      paddingBottom: 50,
      paddingLeft: 32,
      paddingRight: 32,
    },
    itemIcon('cell', {}, { touchEnabled: true, showName: true }),
    { itemClassName: 'ItemIcon' },
  ),
);
