import { node, type PrefabNode } from '../../engine/prefab';
import { riseRow } from '../../ui/common/attr/attrPrefabs';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { costButton } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { picture } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';

const piece = (name: string, x: number): PrefabNode[] => [
  itemIcon(`${name}Icon`, { at: [x, 130], scale: 1.3 }, { showNum: false, touchEnabled: true }),
  outlined(`${name}Name`, '', { at: [x, 36], size: [220, 40], fontSize: 28 }),
];

export default popupFrame(
  'EquipAdvancePopup',
  '装备进阶',
  [600, 560],
  ...piece('old', -150),
  node('arrow', { at: [0, 130], scale: 1.4 }, picture('ui/common/arrow_right')),
  ...piece('new', 150),
  layoutList(
    'rows',
    { at: [0, -62], size: [520, 0] },
    { type: 'vertical', spacingY: 4 },
    riseRow('row', { size: [520, 46] }),
  ),
  costButton('advanceBtn', '进阶', { at: [0, -196], size: [260, 96], color: 'purple', fontSize: 28 }),
);
