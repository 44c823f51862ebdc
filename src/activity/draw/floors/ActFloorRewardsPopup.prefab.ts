import { comp, node, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { popupFrame } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { FloorRewardCountItem } from './FloorRewardCountItem';

const cell = node(
  'cell',
  { size: [304, 130] },
  plate('ui/common/row'),
  comp(FloorRewardCountItem, {
    icon: ref('cellIcon', ItemIcon),
    itemName: ref('cellName', GameLabel),
    count: ref('cellCount', GameLabel),
  }),
  itemIcon('cellIcon', { at: [-86, 0] }, { touchEnabled: true }),
  outlined('cellName', '', { at: [-18, 22], size: [160, 34], fontSize: 24, ...left }),
  outlined('cellCount', '', { at: [-18, -22], fontSize: 26, ...left }),
);

export default popupFrame(
  'ActFloorRewardsPopup',
  '已获得奖励',
  [680, 650],
  scrollList('list', { at: [0, -14], size: [624, 554] }, { type: 'grid', spacingX: 12, spacingY: 8 }, cell, {
    itemClassName: 'FloorRewardCountItem',
  }),
);
