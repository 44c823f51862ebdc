import { communityWindow } from './communityPrefabs';

export default communityWindow('GameCirclePopup', '游戏圈');
