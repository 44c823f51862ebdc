import { node } from '../../engine/prefab';
import { runeSlot } from '../../equip/rune/runePrefabs';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';

const WIDTH = 660;

export default popupFrame(
  'HeroAttrPopup',
  '符 文',
  [710, 1020],
  text('totalCaption', '符文总等级', { at: [-316, 426], ...left, fontSize: 26, color: MUTED }),
  outlined('totalLevel', '0', { at: [-176, 426], ...left, fontSize: 30, color: GOLD }),
  button('handbookBtn', '宝 典', { at: [246, 426], size: [140, 60], color: 'blue', fontSize: 26 }),
  panel(
    'field',
    { at: [0, 130], size: [WIDTH, 510] },
    node('slotRoot', { at: [0, 65] }, runeSlot('slot', { active: false })),
  ),
  panel(
    'about',
    { at: [0, -254], size: [WIDTH, 230] },
    text('empty', '暂无符文', { fontSize: 26, color: MUTED }),
    node(
      'info',
      outlined('runeName', '', { at: [-300, 78], size: [400, 42], ...left, fontSize: 30 }),
      node('attrBg2', { at: [-90, -28], size: [440, 146] }, plate('ui/common/shade')),
      layoutList(
        'attrs',
        { at: [-90, 46], size: [420, 0], anchor: [0.5, 1] },
        { type: 'vertical' },
        attrRow('attr', { size: [420, 46] }),
      ),
      button('replaceBtn', '替 换', { at: [226, -20], size: [160, 68], color: 'green' }),
    ),
  ),
  node(
    'buttons',
    { at: [0, -428], size: [0, 72] },
    row(20),
    button('totalBtn', '总属性', { color: 'blue' }),
    node('btnNode', { size: [0, 72] }, row(20), button('takeOffBtn', '一键卸下'), button('composeBtn', '符文合成')),
  ),
);
