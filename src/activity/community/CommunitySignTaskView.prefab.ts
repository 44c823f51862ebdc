import { communityPage, goButton } from '../../platform/community/communityPrefabs';
import { signInDays, taskList, taskTabs } from './hostTaskPrefabs';

export default communityPage(
  'CommunitySignTaskView',
  taskTabs({ at: [0, 446] }),
  signInDays({ at: [0, 80] }),
  taskList([0, 14], 780),
  goButton('前往游戏圈'),
);
