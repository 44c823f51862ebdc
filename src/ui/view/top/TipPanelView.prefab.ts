import { node } from '../../../engine/prefab';
import { fill } from '../../prefabs/layouts';
import { plate } from '../../prefabs/pictures';
import { text } from '../../prefabs/texts';

export default node(
  'root',
  { touchThrough: true },
  fill(),
  node(
    'panel',
    { size: [520, 160] },
    plate('ui/common/tip_bg'),
    text('text', '', { size: [460, 130], fontSize: 26, verticalAlign: 'center' }),
  ),
);
