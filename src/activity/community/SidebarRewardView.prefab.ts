import { communityPage, followHead, followPrize, goButton } from '../../platform/community/communityPrefabs';

export default communityPage(
  'SidebarRewardView',
  ...followHead('sidebar', '侧边栏专属奖励', '从平台侧边栏进入游戏，即可领取'),
  followPrize(-70, '奖励'),
  goButton('去侧边栏'),
);
