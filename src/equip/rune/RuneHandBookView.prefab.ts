import { ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { RuneHandBookItemComp } from './RuneHandBookItemComp';
import { colorFilter, levelFilter, runeRow } from './runePrefabs';

const rune = runeRow(
  'rune',
  RuneHandBookItemComp,
  { customBtn: ref('customBtn', ColorBtn) },
  button('customBtn', '自选', { at: [206, 0], size: [132, 60], color: 'blue', fontSize: 26 }),
);

export default popupFrame(
  'RuneHandBookView',
  '宝 典',
  [640, 1060],
  levelFilter({ at: [0, 446] }),
  colorFilter({ at: [0, 376] }),
  scrollList('runes', { at: [0, -92], size: [580, 830] }, { type: 'vertical', spacingY: 8 }, rune, {
    itemClassName: 'RuneHandBookItemComp',
  }),
);
