import { communityPage, goButton } from '../../platform/community/communityPrefabs';
import { taskList } from './hostTaskPrefabs';

export default communityPage('CommunityTaskView', taskList([0, 50], 850), goButton('前往游戏圈'));
