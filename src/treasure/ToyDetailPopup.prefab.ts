import { node } from '../engine/prefab';
import { wearerHead } from '../hero/gear/wearerHeadPrefab';
import { button } from '../ui/prefabs/buttons';
import { MUTED } from '../ui/prefabs/colors';
import { columnPopup } from '../ui/prefabs/frames';
import { row } from '../ui/prefabs/layouts';
import { text } from '../ui/prefabs/texts';
import { attrSection, gearHead } from './gearPrefabs';

const size = [184, 72] as const;

export default columnPopup(
  'ToyDetailPopup',
  '宝 物',
  { width: 640, spacing: 16 },
  gearHead('thing', wearerHead('wearer', { at: [240, 36] })),
  attrSection('base', '【基础属性】'),
  attrSection('random', '【洗炼属性】'),
  attrSection('souls', '【铸魂属性】'),
  attrSection('exclusive', '【专属属性】'),
  attrSection('skill', '【宝物技能】', { whole: true }),
  node(
    'buttons',
    { size: [0, 76] },
    row(),
    button('btnUpStar', '升 星', { size, color: 'green' }),
    button('btnReforge', '洗 炼', { size, color: 'purple' }),
    button('btnWear', '佩 戴', { size }),
    button('btnSelf', '选 择', { size, color: 'green' }),
  ),
  text('lockText', '', { fontSize: 22, color: MUTED }),
);
