import { comp, node, ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { INK, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { FriendPetMailItem } from './FriendPetMailItem';

const WIDTH = 624;
const BROWN = '#7a5c40';

const mail = node(
  'mail',
  { size: [WIDTH, 128] },
  plate('ui/common/row_light'),
  comp(ScaleButton, { Scale: 0.98 }),
  comp(FriendPetMailItem, {
    touchable: true,
    letter: ref('letter', GameSprite),
    mailTitle: ref('mailTitle', GameLabel),
    preview: ref('preview', GameLabel),
    status: ref('status', GameLabel),
    leftTime: ref('leftTime', GameLabel),
  }),
  sprite('letter', { at: [-252, 0], size: [84, 84] }),
  text('mailTitle', '', { at: [-196, 34], size: [380, 34], fontSize: 26, color: INK, ...left }),
  text('preview', '', { at: [-196, -18], size: [380, 60], fontSize: 20, color: BROWN, ...left }),
  text('leftTime', '', { at: [246, 30], size: [110, 28], fontSize: 20, color: BROWN }),
  text('status', '', { at: [246, -16], size: [110, 30], fontSize: 22 }),
);

export default popupFrame(
  'FriendPetMailBoxPopup',
  '灵仆信件',
  [680, 1000],
  scrollList('mails', { at: [0, 46], size: [WIDTH, 780] }, { type: 'vertical', spacingY: 6 }, mail, {
    itemClassName: 'FriendPetMailItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无邮件', { fontSize: 26, color: MUTED }),
  text('lb_capacity', '', { at: [0, -366], fontSize: 22, color: MUTED }),
  button('btn_deleteAll', '一键删除', { at: [-150, -430], color: 'blue' }),
  button('btn_readAll', '一键已读', { at: [150, -430] }),
);
