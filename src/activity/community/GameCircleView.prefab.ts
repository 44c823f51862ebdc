import { communityPage, followHead, followPrize, goButton } from '../../platform/community/communityPrefabs';

export default communityPage(
  'GameCircleView',
  ...followHead('circle', '关注官方游戏圈', '与万千道友交流心得\n参与话题，赢取丰厚奖励'),
  followPrize(-70),
  goButton('领取'),
);
