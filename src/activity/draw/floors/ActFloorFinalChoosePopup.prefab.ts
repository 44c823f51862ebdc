import { comp, node, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button } from '../../../ui/prefabs/buttons';
import { checkBox } from '../../../ui/prefabs/checkBox';
import { panel, popupFrame } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { tabBar } from '../../../ui/prefabs/tabs';
import { left, outlined, right } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { FloorFinalRewardItem } from './FloorFinalRewardItem';

const cell = node(
  'cell',
  { size: [148, 170] },
  plate('ui/common/row'),
  comp(FloorFinalRewardItem, {
    touchable: true,
    icon: ref('cellIcon', ItemIcon),
    left: ref('cellLeft', GameLabel),
    limit: ref('cellLimit', GameLabel),
    mark: ref('cellMark'),
  }),
  itemIcon('cellIcon', { at: [0, 20] }),
  outlined('cellLeft', '', { at: [0, -62], fontSize: 24, ...right }),
  outlined('cellLimit', '', { at: [0, -62], fontSize: 24, ...left }),
  node('cellMark', { at: [50, 62], active: false }, picture('ui/common/tick')),
);

export default popupFrame(
  'ActFloorFinalChoosePopup',
  '设置终极奖励',
  [680, 820],
  tabBar('tabs', { at: [0, 326], tab: [196, 64] }),
  panel(
    'choice',
    { at: [0, 192], size: [624, 180] },
    node('chosenGround', { at: [-220, 0], size: [130, 130] }, plate('ui/common/cell_empty')),
    itemIcon('chosenIcon', { at: [-220, 0], scale: 1.1 }, { touchEnabled: true }),
    node('addSign', { at: [-220, 0] }, picture('ui/common/btn_add')),
    outlined('floorText', '', { at: [-130, 30], size: [420, 36], fontSize: 26, ...left }),
    checkBox('toggle', '设为默认', { at: [-46, -34] }),
  ),
  scrollList('list', { at: [0, -98], size: [624, 360] }, { type: 'grid', spacingX: 10, spacingY: 10 }, cell, {
    itemClassName: 'FloorFinalRewardItem',
  }),
  button('confirmBtn', '确定', { at: [0, -340] }),
);
