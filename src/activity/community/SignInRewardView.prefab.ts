import { communityPage, goButton, ownPicture } from '../../platform/community/communityPrefabs';
import { text } from '../../ui/prefabs/texts';
import { signInDays } from './hostTaskPrefabs';

export default communityPage(
  'SignInRewardView',
  ownPicture('picture', 'ui/community/banner_sign_in', { at: [0, 366], size: [540, 214] }),
  signInDays({ at: [0, -20] }),
  text('desc', '每日进入游戏圈，即可完成当日签到', { at: [0, -330], size: [520, 60], fontSize: 24 }),
  goButton('前往签到'),
);
