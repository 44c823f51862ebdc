import { comp, node } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { GOLD } from '../../../ui/prefabs/colors';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';

const sprite = comp(GameSprite, { sizeMode: 'custom' });
const dots = Array.from({ length: 6 }, (_, i) => node(`dot${i}`, { size: [22, 22] }, sprite));

export default node(
  'HomeStage',
  { at: [-262, 58], size: [184, 190] },
  node(
    'progress',
    { at: [0, 45], size: [184, 92] },
    plate('ui/common/shade'),
    outlined('lb_stage', '', {
      at: [-80, 20],
      size: [110, 38],
      anchor: [0, 0.5],
      horizontalAlign: 'left',
      fontSize: 28,
      color: GOLD,
    }),
    outlined('lb_wave', '', { at: [80, 20], anchor: [1, 0.5], fontSize: 22 }),
    node('dots', { at: [-24, -20] }, ...dots),
    node('target', { at: [66, -20], size: [44, 44] }, sprite),
  ),
  node(
    'rewardBtn',
    { at: [0, -50], size: [184, 84] },
    plate('ui/common/shade'),
    comp(ColorBtn),
    node('claimMark', { active: false, at: [-54, 0], scale: 0.7 }, picture('ui/common/flare_5')),
    node('rewardIcon', { at: [-54, 0], size: [66, 66] }, sprite),
    outlined('lb_rewardStage', '', { at: [34, 17], size: [96, 28], fontSize: 22, color: GOLD }),
    outlined('lb_rewardState', '', { at: [34, -15], size: [96, 28], fontSize: 22 }),
  ),
);
