import { node } from '../../engine/prefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { noteFrame } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { plainAttr } from '../equipPrefabs';

const WIDTH = 420;

const ROW = WIDTH - 32;

const attrs = (name: string) =>
  layoutList(name, { size: [ROW, 0] }, { type: 'vertical' }, plainAttr(`${name}Row`, ROW));

export default noteFrame(
  'EquipTipPopup',
  { width: WIDTH + 60, spacing: 18 },
  node(
    'title',
    { size: [WIDTH, 116] },
    itemIcon('equipIcon', { at: [-152, 0] }, { showNum: false, showLevel: false }),
    outlined('equipName', '', { at: [-80, 36], size: [290, 42], fontSize: 32, ...left }),
    text('part', '', { at: [-80, -6], fontSize: 24, color: MUTED, ...left }),
    text('pieceLevel', '', { at: [-80, -40], fontSize: 24, color: MUTED, ...left }),
  ),
  attrs('attrs'),
  node(
    'suit',
    { size: [WIDTH, 0] },
    column(6),
    node(
      'suitTitle',
      { size: [WIDTH, 44] },
      plate('ui/common/shade'),
      outlined('suitText', '套装效果', { at: [16 - WIDTH / 2, 0], fontSize: 26, color: GOLD, ...left }),
      outlined('suitNum', '', { at: [WIDTH / 2 - 16, 0], anchor: [1, 0.5], fontSize: 26 }),
    ),
    attrs('suitAttrs'),
  ),
);
