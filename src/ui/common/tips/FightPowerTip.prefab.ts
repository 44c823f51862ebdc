import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { GOLD } from '../../prefabs/colors';
import { row } from '../../prefabs/layouts';
import { plate } from '../../prefabs/pictures';
import { outlined } from '../../prefabs/texts';
import { FightPowerTip } from './FightPowerTip';

export default node(
  'FightPowerTip',
  { at: [0, 260], size: [520, 84] },
  plate('ui/common/shade'),
  comp(FightPowerTip, { totalLabel: ref('total', Label), changeLabel: ref('change', Label) }),
  node(
    'content',
    { size: [0, 84] },
    row(16),
    outlined('caption', '战力', { fontSize: 30 }),
    outlined('total', '', { fontSize: 40, color: GOLD }),
    outlined('change', '', { fontSize: 30 }),
  ),
);
