import { comp, node, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { classTabs } from '../../ui/common/tab/classTabsPrefab';
import { MUTED } from '../../ui/prefabs/colors';
import { windowFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeroSlotPickCell } from './HeroSlotPickCell';

const cell = node(
  'cell',
  { size: [162, 206] },
  comp(HeroSlotPickCell, {
    icon: ref('heroIcon', ItemIcon),
    nameLabel: ref('heroName', GameLabel),
    mark: ref('placed'),
  }),
  itemIcon('heroIcon', { at: [0, 22], scale: 1.36 }, { showNum: false }),
  node(
    'placed',
    { at: [-46, 84], size: [56, 30] },
    plate('ui/common/shade'),
    outlined('placedText', '上阵', { fontSize: 20, color: '#9dff6a' }),
  ),
  outlined('heroName', '', { at: [0, -78], size: [156, 34], fontSize: 25 }),
);

const heroes = scrollList(
  'heroes',
  { size: [664, 950] },
  { type: 'grid', spacingX: 4, spacingY: 10, paddingTop: 10 },
  cell,
  { itemClassName: 'HeroSlotPickCell', emptyTip: ref('emptyTip') },
);
heroes.components.push(fill()); // higher screens show more of them

export default windowFrame(
  'HeroSlotPickView',
  '选择灵将',
  node('tabs', { size: [636, 84] }, fill({ top: 106 }), classTabs('classes')),
  node(
    'field',
    { size: [664, 950] },
    fill({ top: 200, bottom: 112 }),
    heroes,
    text('emptyTip', '没有可以放入的灵将', { fontSize: 26, color: MUTED }),
  ),
);
