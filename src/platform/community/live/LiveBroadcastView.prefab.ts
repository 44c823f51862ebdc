import { text } from '../../../ui/prefabs/texts';
import { communityPage, goButton, posterPicture } from '../communityPrefabs';

export default communityPage(
  'LiveBroadcastView',
  posterPicture('live', 700),
  text('desc', '开启直播，与道友们分享你的修行之路\n完成直播任务还可领取奖励', {
    at: [0, -306],
    size: [520, 110],
    fontSize: 26,
    lineHeight: 36,
  }),
  goButton('开始直播'),
);
