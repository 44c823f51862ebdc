import { comp, node } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { outlined } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';

export default node(
  'HomeRecord',
  { at: [318, -150], size: [72, 100] },
  node(
    'recordBtn',
    { size: [64, 64] },
    comp(ColorBtn),
    node('icon', { size: [64, 64] }, comp(GameSprite, { sizeMode: 'custom' })),
  ),
  outlined('lb_record', '', { at: [0, -44], fontSize: 18 }),
);
