import { startPanel } from '../panel/startPanel';
import { scorePage, scorePrizes } from '../score/scorePage';
import { activityTower, towerStage } from './towerStage';

export default scorePage(
  'ActTowerGameView',
  'tower',
  { board: towerStage(activityTower) },
  scorePrizes(),
  startPanel({ at: [0, -190] }),
);
