import { node } from '../../engine/prefab';
import { menuBar } from '../../ui/common/menu/menuBar';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';

export default node(
  'MainMenuView',
  { size: [720, 1280] },
  fill(),
  node('shelf', { size: [720, 108] }, plate('ui/common/panel'), fill({ left: -6, right: -6, bottom: -6 })),
  node('bottom', { size: [720, 0] }, fill({ bottom: 0 }), menuBar('menu')),
);
