import { MUTED } from '../../ui/prefabs/colors';
import { text } from '../../ui/prefabs/texts';
import { communityPage, followHead, followPrize, goButton, ownPicture } from './communityPrefabs';

export default communityPage(
  'VideoChannelView',
  ...followHead('channel', '关注官方视频号', '精彩攻略与剧情短片抢先看\n关注后还能领取专属礼包'),
  followPrize(-46),
  ownPicture('qrCode', 'ui/common/qr_code', { at: [0, -258], size: [226, 226] }),
  text('note', '扫一扫二维码，即可关注', { at: [0, -400], size: [520, 56], fontSize: 24, color: MUTED }),
  goButton('前往关注'),
);
