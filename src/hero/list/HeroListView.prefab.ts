import { Prefab } from '../../engine/assets/Prefab';
import { asset, comp, node, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { iconParts } from '../../ui/common/item/ItemIcon.prefab';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { HERO_CELL, heroesFrame } from '../heroesFrame';
import { HeroListCell } from './HeroListCell';

/** Of an icon: neither heroes nor fragments have more, and without the others a long list opens sooner. */
const heroParts = iconParts().filter(({ name }) => ['frame', 'icon', 'starParent', 'levelCorner'].includes(name));

const cell = node(
  'cell',
  { size: HERO_CELL },
  comp(HeroListCell, {
    icon: ref('heroIcon', ItemIcon),
    classIcon: ref('classIcon', GameSprite),
    nameLabel: ref('heroName', GameLabel),
    countLabel: ref('count', GameLabel),
    teamMark: ref('placed'),
    composeMark: ref('compose'),
    redDot: ref('red'),
  }),
  node(
    'heroIcon',
    { at: [0, 22], size: [110, 110], scale: 1.36 },
    comp(ItemIcon, { starPrefab: asset(Prefab, 'StarBar'), showNum: false }),
    ...heroParts,
  ),
  sprite('classIcon', { at: [-54, 76], size: [42, 42] }),
  node(
    'placed',
    { at: [-46, 42], size: [56, 30], active: false },
    plate('ui/common/shade'),
    outlined('placedText', '上阵', { fontSize: 20, color: '#9dff6a' }),
  ),
  node(
    'compose',
    { at: [0, 26], size: [96, 34], active: false },
    plate('ui/common/btn_green'),
    outlined('composeText', '可召来', { fontSize: 22 }),
  ),
  outlined('count', '', { at: [60, -32], anchor: [1, 0.5], fontSize: 24, active: false }),
  outlined('heroName', '', { at: [0, -78], size: [156, 34], fontSize: 25 }),
  node('red', { at: [66, 88], active: false }, picture('ui/common/red_dot')),
);

export default heroesFrame(
  'HeroListView',
  '灵将',
  { emptyTip: '没有这个职业的灵将', itemClassName: 'HeroListCell' },
  cell,
);
