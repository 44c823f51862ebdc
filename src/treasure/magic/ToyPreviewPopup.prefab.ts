import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { columnPopup } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { text } from '../../ui/prefabs/texts';
import { attrSection, gearHead } from '../gearPrefabs';

export default columnPopup(
  'ToyPreviewPopup',
  '神兵预览',
  { width: 640, spacing: 20 },
  gearHead('about'),
  attrSection('base', '【基础属性】'),
  node(
    'random',
    column(10),
    text('randomTitle', '【随机属性】', { fontSize: 24, color: MUTED }),
    text('randomText', '', { fontSize: 24 }),
  ),
  attrSection('stars', '【升星属性】'),
  button('freeBtn', '随机属性预览', { color: 'blue', size: [240, 72] }),
);
