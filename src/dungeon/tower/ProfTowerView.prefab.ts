import { towerScreen } from './towerPrefab';

export default towerScreen('ProfTowerView');
