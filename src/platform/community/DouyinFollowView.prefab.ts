import { communityPage, followHead, followPrize, goButton } from './communityPrefabs';

export default communityPage(
  'DouyinFollowView',
  ...followHead('short_video', '关注官方抖音号', '每周都有新的短片与福利口令'),
  followPrize(-70),
  goButton('前往关注'),
);
