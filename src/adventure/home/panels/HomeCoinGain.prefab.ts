import { node } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill, row } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';

export default node(
  'HomeCoinGain',
  { at: [170, 0], size: [130, 50] },
  fill({ top: 64 }),
  node(
    'iconAdd',
    { active: false, size: [0, 44] },
    row(6),
    plate('ui/common/shade'),
    node('coin', { scale: 0.7 }, picture('ui/common/icon_copper')),
    outlined('lb_coins', '', { fontSize: 26, color: GOLD }),
  ),
);
