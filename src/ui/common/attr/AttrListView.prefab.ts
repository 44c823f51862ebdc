import { Layout } from '../../../engine/components/Layout';
import { comp, node } from '../../../engine/prefab';
import { titleBar } from '../../prefabs/frames';
import { fill } from '../../prefabs/layouts';
import { layoutList } from '../../prefabs/lists';
import { plate } from '../../prefabs/pictures';
import { attrRow } from './attrPrefabs';

export default node(
  'AttrListView',
  { size: [720, 1280] },
  fill(),
  node('closeArea', { size: [720, 1280] }, fill(), plate('ui/common/mask')),
  node(
    'box',
    { size: [480, 0], touchThrough: true },
    plate('ui/common/popup'),
    comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY: 16, paddingBottom: 40, paddingTop: -36 }),
    titleBar('属性'),
    layoutList('attrs', { size: [400, 0] }, { type: 'vertical', spacingY: 4 }, attrRow('attr', { size: [400, 44] })),
  ),
);
