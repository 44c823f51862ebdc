import { node } from '../../../engine/prefab';
import { fill } from '../../prefabs/layouts';
import { picture } from '../../prefabs/pictures';

export default node(
  'root',
  { touchThrough: true },
  fill(),
  node('spark', { size: [40, 40], scale: 0.6, active: false }, picture('ui/common/touch_star')),
);
