import { node } from '../../../engine/prefab';
import { background } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { outlined } from '../../../ui/prefabs/texts';

export default node(
  'HangupView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/login_bg'),
  outlined('welcome', '', { size: [640, 60], fontSize: 36 }),
);
