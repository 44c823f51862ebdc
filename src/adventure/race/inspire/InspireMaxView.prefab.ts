import { attrRow } from '../../../ui/common/attr/attrPrefabs';
import { MUTED } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { layoutList } from '../../../ui/prefabs/lists';
import { text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'InspireMaxView',
  '激励',
  [560, 420],
  text('note', '已到达最高等级', { at: [0, 130], fontSize: 24, color: MUTED }),
  layoutList(
    'rows',
    { at: [0, 95], size: [480, 0], anchor: [0.5, 1] },
    { type: 'vertical', spacingY: 6 },
    attrRow('row', { size: [480, 56], fontSize: 26 }),
  ),
);
