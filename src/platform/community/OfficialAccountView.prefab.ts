import { node } from '../../engine/prefab';
import { MUTED } from '../../ui/prefabs/colors';
import { picture } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { communityPage, followHead, followPrize, ownPicture } from './communityPrefabs';

export default communityPage(
  'OfficialAccountView',
  ...followHead('account', '关注官方公众号', '第一时间获知活动消息\n关注后还能领取专属礼包'),
  followPrize(-46),
  node(
    'menuHint',
    { at: [0, -46], active: false },
    text('menuText', '点击右上角菜单，即可进入公众号', { fontSize: 24 }),
    node('marker', { at: [220, 0], angle: 90 }, picture('ui/common/arrow_right')),
  ),
  ownPicture('qrCode', 'ui/common/qr_code', { at: [0, -258], size: [226, 226] }),
  text('note', '扫一扫二维码，即可关注', { at: [0, -400], size: [520, 56], fontSize: 24, color: MUTED }),
);
