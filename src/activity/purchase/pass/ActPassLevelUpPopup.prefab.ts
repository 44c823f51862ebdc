import { comp, node } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { plate } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outline, outlined } from '../../../ui/prefabs/texts';
import { RollNumberLabel } from '../../../ui/widgets/RollNumberLabel';

export default node(
  'ActPassLevelUpPopup',
  { size: [720, 150], touchThrough: true },
  node('ground', { at: [0, 330], size: [720, 150] }, plate('ui/common/shade')),
  spine('spine', 'gold_light', { at: [0, 330] }),
  outlined('tip', '', { at: [0, 366], fontSize: 28 }),
  node(
    'num',
    { at: [0, 310], color: GOLD },
    comp(RollNumberLabel, { fontSize: 56, delay: 0.1, decimals: 0 }),
    outline(),
  ),
);
