import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { outlined, text } from '../../ui/prefabs/texts';
import { communityPage, ownPicture } from './communityPrefabs';

export default communityPage(
  'PlayerGroupView',
  outlined('title', '加入官方玩家群', { at: [0, 330], size: [540, 52], fontSize: 36, color: GOLD }),
  text('desc', '与同道切磋阵容，交流攻略\n群内不定期发放福利', {
    at: [0, 240],
    size: [520, 90],
    fontSize: 26,
    lineHeight: 36,
  }),
  ownPicture('qrCode', 'ui/common/qr_code', { at: [0, -20], size: [380, 380] }),
  text('note', '扫一扫二维码，即可入群', { at: [0, -260], size: [520, 40], fontSize: 26, color: MUTED }),
);
