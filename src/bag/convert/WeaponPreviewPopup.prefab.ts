import { RichText } from '../../engine/components/RichText';
import { comp, node } from '../../engine/prefab';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { INK, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { left, outlined, text } from '../../ui/prefabs/texts';

const WIDTH = 520;
const heading = (name: string, string: string) => text(name, string, { fontSize: 26, color: INK });
const lines = (name: string) => node(name, comp(RichText, { fontSize: 24, lineHeight: 36, maxWidth: WIDTH }));

export default dialogFrame(
  'WeaponPreviewPopup',
  '神兵转换',
  600,
  panel(
    'weapon',
    { size: [WIDTH, 150] },
    itemIcon('itemIcon', { at: [-184, 0] }, { showNum: false }),
    outlined('lb_name', '', { at: [-112, 24], size: [340, 40], ...left, fontSize: 30 }),
    text('lb_quality', '', { at: [-112, -24], ...left, fontSize: 24, color: MUTED }),
  ),
  text('lb_desc', '', { size: [WIDTH, 30], overflow: 'resizeHeight', fontSize: 24, color: INK }),
  heading('attrsTitle', '— 初始属性 —'),
  lines('attrs'),
  heading('traitsTitle', '— 保留特性 —'),
  lines('traits'),
  node(
    'hints',
    column(8),
    text('hint1', '尚未选择用于转换的神兵', { fontSize: 24, color: FAINT }),
    text('hint2', '转换后保留原神兵的特性', { fontSize: 24, color: FAINT }),
  ),
);
