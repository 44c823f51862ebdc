import { node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RuneShowItem } from './RuneShowItem';
import { levelFilter, runeRow } from './runePrefabs';

const rune = runeRow(
  'rune',
  RuneShowItem,
  { numLabel: ref('rowNum', GameLabel), useBtn: ref('useBtn', ColorBtn), wornMark: ref('worn') },
  button('useBtn', '', { at: [206, 0], size: [132, 60], fontSize: 26 }),
  node(
    'worn',
    { at: [206, 58], size: [92, 32] },
    plate('ui/common/shade'),
    outlined('wornText', '穿戴中', { fontSize: 20, color: '#9dff6a' }),
  ),
);

export default popupFrame(
  'RuneListPopup',
  '放入符文',
  [640, 960],
  levelFilter({ at: [0, 392] }),
  scrollList('runes', { at: [0, -48], size: [580, 800] }, { type: 'vertical', spacingY: 8 }, rune, {
    itemClassName: 'RuneShowItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无符文', { fontSize: 28 }),
);
