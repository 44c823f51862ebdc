import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { FriendPetArrestItem } from './FriendPetArrestItem';
import { identityTag } from './identityTag';

const WIDTH = 620;

const candidate = node(
  'candidate',
  { size: [WIDTH, 132] },
  plate('ui/common/panel'),
  comp(FriendPetArrestItem, {
    head: ref('playerHead', HeadIconComponent),
    playerName: ref('playerName', GameLabel),
    playerOnline: ref('playerOnline', GameLabel),
    playerFightCap: ref('playerFightCap', GameLabel),
    playerHangup: ref('playerHangup', GameLabel),
    identityText: ref('identityText', GameLabel),
    identityTips: ref('identityTips', GameLabel),
    arrestBtn: ref('arrestBtn', ColorBtn),
  }),
  headIcon('playerHead', { at: [-244, 0], scale: 0.96 }),
  text('playerName', '', { ...left, at: [-180, 38], size: [200, 34], fontSize: 26, color: GOLD }),
  text('playerOnline', '', { ...left, at: [30, 38], size: [130, 30], fontSize: 22, color: MUTED }),
  text('playerFightCap', '', { ...left, at: [-180, 0], size: [190, 30], fontSize: 22 }),
  text('playerHangup', '', { ...left, at: [30, 0], size: [130, 30], fontSize: 22 }),
  identityTag({ at: [-148, -38] }),
  text('identityTips', '', { ...left, at: [-108, -38], size: [270, 30], fontSize: 22, color: MUTED }),
  button('arrestBtn', '收服', { at: [234, 0], size: [126, 68], fontSize: 26 }),
);

export default popupFrame(
  'FriendPetArrestPopup',
  '收灵仆',
  [680, 1000],
  scrollList('content', { at: [0, 36], size: [WIDTH, 790] }, { type: 'vertical', spacingY: 8 }, candidate, {
    itemClassName: 'FriendPetArrestItem',
    emptyTip: ref('emptyTip'),
    playAppear: true,
  }),
  text('emptyTip', '什么都没有哦', { fontSize: 26, color: MUTED }),
  text('arrestCaption', '剩余抓捕：', { ...left, at: [-WIDTH / 2 + 10, -424], fontSize: 24, color: MUTED }),
  text('arrestTime', '', { ...left, at: [-WIDTH / 2 + 130, -424], fontSize: 26, color: GOLD }),
  button('refreshBtn', '刷 新', { at: [0, -424] }),
);
