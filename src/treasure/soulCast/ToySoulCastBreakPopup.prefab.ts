import { ResPath } from '../../core/res/ResPath';
import { node } from '../../engine/prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { picture } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { castRiseLists } from './castRisePrefabs';
import { thingSuccess } from './thingSuccessPrefab';

const levels = node(
  'levels',
  { size: [0, 48] },
  row(16),
  outlined('preLabel', '', { fontSize: 32 }),
  node('levelArrow', { scale: 0.6 }, picture('ui/common/arrow_right')),
  outlined('nextLabel', '', { fontSize: 32, color: GOLD }),
);

const [, skills] = castRiseLists(540);
const skillDesc = text('skillDesc', '', {
  size: [520, 30],
  overflow: 'resizeHeight',
  horizontalAlign: 'left',
  fontSize: 24,
  lineHeight: 32,
  color: MUTED,
});

export default thingSuccess('ToySoulCastBreakPopup', ResPath.spinePath('soulbreak_success'), {
  above: [levels],
  below: [skills, skillDesc],
});
