import { node } from '../../../engine/prefab';
import { headIcon } from '../../../player/head/HeadIcon.prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { picture } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';

export default node(
  'HomeHead',
  { at: [-170, 0], size: [380, 126] },
  fill({ top: 0 }),
  headIcon(
    'head',
    { at: [-130, 0] },
    {},
    outlined('playerName', '', { ...left, at: [64, -12], size: [190, 30], fontSize: 24 }),
  ),
  node('powerIcon', { at: [-52, -42], scale: 0.6 }, picture('ui/common/attr_attack')),
  outlined('lb_power', '', { ...left, at: [-34, -42], size: [170, 30], fontSize: 24, color: GOLD }),
);
