import { node } from '../../../engine/prefab';
import { GOLD } from '../../prefabs/colors';
import { background } from '../../prefabs/frames';
import { fill } from '../../prefabs/layouts';
import { outlined } from '../../prefabs/texts';

export default node(
  'StartSplashView',
  { size: [720, 1280] },
  fill(),
  background('ui/login/bg_splash'),
  outlined('name', 'Vashmere', { at: [0, 260], fontSize: 88, color: GOLD }),
);
