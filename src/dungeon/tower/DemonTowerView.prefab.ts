import { sideButton } from '../../ui/prefabs/buttons';
import { towerScreen } from './towerPrefab';

export default towerScreen('DemonTowerView', sideButton('bounty', '悬赏', 'icon/gift', { at: [0, 100] }));
