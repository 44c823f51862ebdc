import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TeamUpMemberRow } from './TeamUpMemberRow';

const SIZE = [680, 860] as const;
const ROW = [624, 124] as const;
const small = { size: [120, 58], fontSize: 24 } as const;

const member = node(
  'member',
  { size: ROW },
  plate('ui/common/row'),
  comp(TeamUpMemberRow, {
    posLb: ref('posLb', GameLabel),
    head: ref('head', HeadIconComponent),
    nameLb: ref('nameLb', GameLabel),
    fightLb: ref('fightLb', GameLabel),
    changeBtn: ref('changeBtn', ColorBtn),
    kickBtn: ref('kickBtn', ColorBtn),
  }),
  outlined('posLb', '', { at: [-282, 0], fontSize: 30, color: GOLD }),
  headIcon('head', { at: [-204, 0], scale: 0.85 }),
  text('nameLb', '', { ...left, at: [-144, 18], size: [180, 34], fontSize: 26, color: GOLD }),
  text('fightLb', '', { ...left, at: [-144, -20], size: [180, 28], fontSize: 22 }),
  button('changeBtn', '换位', { ...small, at: [106, 0], color: 'blue' }),
  button('kickBtn', '逐出', { ...small, at: [238, 0], color: 'red' }),
);

const heir = (i: number, x: number) =>
  node(
    `heir${i}`,
    { at: [x, 20], size: [180, 190] },
    plate('ui/common/row'),
    sprite(`heirAvatar${i}`, { at: [0, 24], size: [110, 110] }),
    text(`heirName${i}`, '', { at: [0, -64], size: [164, 32], fontSize: 24 }),
  );

export default popupFrame(
  'TeamUpMemberPopup',
  '队伍成员',
  SIZE,
  scrollList('list', { at: [0, 40], size: [624, 680] }, { type: 'vertical', spacingY: 8 }, member),
  node(
    'actions',
    { at: [0, -366], size: [0, 72] },
    row(16),
    button('leaveBtn', '离开队伍', { size: [190, 72], color: 'red' }),
    button('transferBtn', '转让队长', { size: [190, 72], color: 'blue' }),
    button('inviteBtn', '邀请', { size: [190, 72] }),
  ),
  node(
    'heirs',
    { size: [560, 420], active: false },
    plate('ui/common/popup'),
    outlined('heirsTitle', '转让队长', { at: [0, 160], fontSize: 30, color: GOLD }),
    heir(1, -110),
    heir(2, 110),
    node('frame', { size: [126, 126] }, plate('ui/common/selection')),
    button('cancelBtn', '取消', { at: [-116, -148] }),
    button('confirmBtn', '确定', { at: [116, -148], color: 'green' }),
  ),
);
