import { comp, node, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HERO_CELL, heroesFrame } from '../heroesFrame';
import { HeroSlotPickCell } from './HeroSlotPickCell';

const cell = node(
  'cell',
  { size: HERO_CELL },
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

export default heroesFrame(
  'HeroSlotPickView',
  '选择灵将',
  { emptyTip: '没有可以放入的灵将', itemClassName: 'HeroSlotPickCell' },
  cell,
);
