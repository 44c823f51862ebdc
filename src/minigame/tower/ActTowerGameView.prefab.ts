import { node } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';
import { scoreLine, startPanel } from '../panel/startPanel';
import { markStrip } from '../score/scorePrefabs';
import { activityTower, towerStage } from './towerStage';

export default node(
  'ActViewTowerGame',
  { size: [720, 1076] },
  fill(),
  ...towerStage(activityTower),
  node('prizes', { size: [680, 150] }, fill({ top: 12, centerX: 0 }), markStrip('marks', 680)),
  node('floors', { size: [0, 60] }, fill({ top: 176, centerX: 0 }), scoreLine()),
  startPanel({ at: [0, -60] }),
);
