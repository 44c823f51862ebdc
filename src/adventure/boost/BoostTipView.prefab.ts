import { node } from '../../engine/prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { column, fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';

export default node(
  'BoostTipView',
  { size: [720, 1280] },
  fill(),
  node('beside', { size: [720, 1280] }, fill()),
  node(
    'box',
    { size: [380, 0] },
    plate('ui/common/popup'),
    column(12),
    node('top', { size: [380, 10] }),
    outlined('lb_name', '', { fontSize: 28, color: GOLD }),
    text('lb_lines', '', { fontSize: 24, lineHeight: 36, horizontalAlign: 'left' }),
    node('bottom', { size: [380, 10] }),
  ),
);
