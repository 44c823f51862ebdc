import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { FriendPetAskHelpItem } from './FriendPetAskHelpItem';

const WIDTH = 620;
const TEXTS = -180;

const helper = node(
  'helper',
  { size: [WIDTH, 132] },
  plate('ui/common/panel'),
  comp(FriendPetAskHelpItem, {
    playerHeadNode: ref('playerHeadNode', HeadIconComponent),
    playerName: ref('playerName', GameLabel),
    playerOnline: ref('playerOnline', GameLabel),
    playerFightCap: ref('playerFightCap', GameLabel),
    playerHangup: ref('playerHangup', GameLabel),
    askHelpBtn: ref('askHelpBtn', ColorBtn),
  }),
  headIcon('playerHeadNode', { at: [-244, 0], scale: 0.96 }),
  text('playerName', '', { ...left, at: [TEXTS, 36], size: [250, 34], fontSize: 26, color: GOLD }),
  text('playerOnline', '', { ...left, at: [90, 36], size: [70, 30], fontSize: 22, color: '#83d5a2' }),
  text('playerFightCap', '', { ...left, at: [TEXTS, 0], size: [250, 30], fontSize: 22 }),
  text('playerHangup', '', { ...left, at: [TEXTS, -34], size: [250, 30], fontSize: 22 }),
  button('askHelpBtn', '求 救', { at: [234, 0], size: [126, 68], fontSize: 26 }),
);

export default popupFrame(
  'FriendPetAskHelpPopup',
  '求 救',
  [680, 1000],
  tabBar('tabbar', { at: [0, 410], tab: [200, 68] }),
  scrollList('players', { at: [0, -20], size: [WIDTH, 770] }, { type: 'vertical', spacingY: 8 }, helper, {
    itemClassName: 'FriendPetAskHelpItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '什么都没有哦', { fontSize: 26, color: MUTED }),
  text('askHelpCaption', '剩余求救：', { ...left, at: [-70, -448], fontSize: 24, color: MUTED }),
  text('askHelpTime', '', { ...left, at: [52, -448], fontSize: 26, color: GOLD }),
);
