import { comp, node, ref } from '../../engine/prefab';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { button } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { HangupInviteItem } from './HangupInviteItem';

const place = node(
  'place',
  { size: [120, 180] },
  comp(HangupInviteItem, {
    touchable: true,
    icon: ref('friendHead', GameSprite),
    nameLabel: ref('name', GameLabel),
    timeLabel: ref('added', GameLabel),
  }),
  node('frame', { at: [0, 36], size: [104, 104] }, plate('ui/common/quality_1')),
  sprite('friendHead', { at: [0, 36], size: [92, 92] }),
  text('name', '', { at: [0, -36], size: [124, 30], fontSize: 22, color: INK }),
  text('added', '', { at: [0, -70], fontSize: 20, color: '#2f7d32' }),
);

export default dialogFrame(
  'HangupInvitePopup',
  '好友助力',
  620,
  text('hint', '好友通过你的分享进入游戏，可延长挂机时间', { fontSize: 24, color: FAINT }),
  layoutList('friends', { size: [0, 180] }, { type: 'horizontal', spacingX: 14 }, place, {
    itemComponentName: 'HangupInviteItem',
  }),
  text('lb_left', '', { fontSize: 24, color: INK }),
  button('shareBtn', '邀请好友', { color: 'green' }),
);
