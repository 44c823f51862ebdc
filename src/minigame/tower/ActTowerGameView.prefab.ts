import { actPage, BANNER_SIZE } from '../../activity/view/actPage';
import { node } from '../../engine/prefab';
import { panel } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scoreLine, startPanel } from '../panel/startPanel';
import { markStrip } from '../score/scorePrefabs';
import { activityTower, towerStage } from './towerStage';

const page = actPage(
  'ActViewTowerGame',
  'tower',
  node('aside', { size: BANNER_SIZE }, fill({ top: 10 }), scoreLine({ at: [316, -64], anchor: [1, 0.5] })),
  panel('prizes', { at: [0, 210], size: [BANNER_SIZE[0], 176] }, fill({ top: 236 }), markStrip('marks', 650)),
  startPanel({ at: [0, -190] }),
);
page.children.unshift(...towerStage(activityTower));

export default page;
