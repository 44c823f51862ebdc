import { node } from '../../../engine/prefab';
import { fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';

export default node(
  'MainMenuView',
  { size: [720, 1280] },
  fill(),
  node('bar', { size: [720, 110] }, plate('ui/common/panel'), fill({ left: 0, right: 0, bottom: 0 })),
);
