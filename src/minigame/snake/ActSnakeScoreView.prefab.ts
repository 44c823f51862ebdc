import { actPage, BANNER_SIZE } from '../../activity/view/actPage';
import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { outlined } from '../../ui/prefabs/texts';
import { scoreLine, startPanel } from '../panel/startPanel';
import { snakeBoard, snakeLives } from './snakeBoard';

const page = actPage(
  'ActSnakeScoreView',
  'snake',
  node(
    'aside',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    scoreLine({ at: [316, -64], anchor: [1, 0.5] }),
    snakeLives({ at: [-290, -64] }),
  ),
  startPanel({ at: [0, -110] }, outlined('count', '', { fontSize: 24, color: GOLD })),
);
const [banner] = page.children;
banner!.children.push(button('rewardBtn', '奖励', { at: [236, 50], size: [150, 62], color: 'blue' }));
page.children.unshift(snakeBoard());

export default page;
