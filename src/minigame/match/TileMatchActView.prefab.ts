import { actPage, BANNER_SIZE } from '../../activity/view/actPage';
import { node } from '../../engine/prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { landscape } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { outlined } from '../../ui/prefabs/texts';
import { scoreLine, startPanel } from '../panel/startPanel';
import { playLine, tileMatchStage } from './tileMatchStage';

const page = actPage(
  'TileMatchActView',
  'match',
  node(
    'aside',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    scoreLine({ at: [316, -64], anchor: [1, 0.5] }),
    playLine({ at: [0, 60] }),
  ),
  startPanel({ at: [0, -200] }, outlined('attempts', '', { fontSize: 24, color: GOLD })),
);
page.children.unshift(landscape('scene'), tileMatchStage(24));

export default page;
