import { glanceFrame } from '../../prefabs/frames';
import { layoutList } from '../../prefabs/lists';
import { attrRow } from './attrPrefabs';

export default glanceFrame(
  'AttrListView',
  '属性',
  { width: 480, spacing: 16 },
  layoutList('attrs', { size: [400, 0] }, { type: 'vertical', spacingY: 4 }, attrRow('attr', { size: [400, 44] })),
);
