import { comp, node } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sprite } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';

export default node(
  'HomeRecord',
  { at: [318, -150], size: [72, 100] },
  node('recordBtn', { size: [64, 64] }, comp(ColorBtn), sprite('icon', { size: [64, 64] })),
  outlined('lb_record', '', { at: [0, -44], fontSize: 18 }),
);
