import { riseRow } from '../../../ui/common/attr/attrPrefabs';
import { costButton } from '../../../ui/prefabs/buttons';
import { MUTED } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { layoutList } from '../../../ui/prefabs/lists';
import { text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'InspireView',
  '激励',
  [620, 560],
  text('note', '激励属性是给自身队伍进行加成', { at: [0, 205], fontSize: 22, color: MUTED }),
  layoutList(
    'rows',
    { at: [0, 170], size: [560, 0], anchor: [0.5, 1] },
    { type: 'vertical', spacingY: 6 },
    riseRow('row', { size: [560, 56] }),
  ),
  costButton('btn_up', '激励1次', { at: [0, -190], size: [280, 104], fontSize: 28, color: 'green' }),
);
