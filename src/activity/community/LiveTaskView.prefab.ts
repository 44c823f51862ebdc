import { communityPage, goButton } from '../../platform/community/communityPrefabs';
import { taskList } from './hostTaskPrefabs';

export default communityPage('LiveTaskView', taskList([0, 50], 850), goButton('开始直播'));
