import { node } from '../../engine/prefab';
import { wearerHead } from '../../hero/gear/wearerHeadPrefab';
import { button } from '../../ui/prefabs/buttons';
import { columnPopup } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { attrSection, gearHead } from '../gearPrefabs';

export default columnPopup(
  'MagicDetailPopup',
  '神 兵',
  { width: 640, spacing: 16 },
  gearHead('about', wearerHead('wearer', { at: [240, 36] })),
  attrSection('base', '【基础属性】'),
  attrSection('traits', '【特性】', { whole: true }),
  attrSection('stars', '【升星属性】'),
  attrSection('souls', '【铸魂属性】'),
  node(
    'buttons',
    { size: [0, 76] },
    row(24),
    button('upBtn', '培 养', { color: 'blue' }),
    button('wearBtn', '穿 戴'),
    button('goWearBtn', '前往穿戴'),
    button('selectBtn', '选 择', { color: 'green' }),
  ),
);
