import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { rowMenu } from '../../ui/common/menu/rowMenuPrefab';
import { valueBar } from '../../ui/prefabs/bars';
import { button, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { guildBanner } from '../guildPrefabs';
import { GuildMemberItem } from './GuildMemberItem';
import { personFields, personParts, ROW } from './memberPrefabs';

const member = node(
  'member',
  { size: ROW },
  plate('ui/common/row_light'),
  comp(GuildMemberItem, {
    ...personFields,
    positionIcon: ref('positionIcon', GameSprite),
    operateBtn: ref('operateBtn', ColorBtn),
  }),
  ...personParts(),
  sprite('positionIcon', { at: [126, 0], size: [92, 44] }),
  button('operateBtn', '操作', { at: [240, 0], size: [112, 58], fontSize: 24, color: 'blue' }),
);

const signButton = sideButton('sign', '签到', 'icon/sign');
signButton.children.push(outlined('signTimeLb', '', { at: [0, -60], fontSize: 20 }));

export default popupFrame(
  'GuildMembersPopup',
  '门派中心',
  [690, 1180],
  panel(
    'guild',
    { at: [0, 412], size: [ROW[0], 240] },
    guildBanner('banner', { at: [-240, 34] }),
    outlined('guildNameLb', '', { at: [-160, 84], size: [250, 42], fontSize: 32, color: GOLD, ...left }),
    iconButton('renameBtn', 'icon/edit', { at: [126, 84], size: [48, 48], scale: 0.9 }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [270, 84] }),
    text('levelCaption', '等级', { at: [-160, 36], fontSize: 24, color: MUTED, ...left }),
    text('levelLb', '', { at: [-102, 36], size: [60, 32], fontSize: 26, ...left }),
    text('countCaption', '人数', { at: [-30, 36], fontSize: 24, color: MUTED, ...left }),
    text('countLb', '', { at: [28, 36], size: [110, 32], fontSize: 26, ...left }),
    valueBar('expBar', { at: [74, -6], size: [468, 28], fill: 'green' }),
    node('noticePlate', { at: [0, -72], size: [608, 76] }, plate('ui/common/shade')),
    text('noticeLb', '', {
      at: [-290, -72],
      size: [500, 66],
      fontSize: 22,
      color: PALE,
      ...left,
    }),
    iconButton('noticeBtn', 'icon/notice', { at: [262, -72], size: [56, 56] }),
  ),
  scrollList('members', { at: [0, -80], size: [ROW[0], 724] }, { type: 'vertical', spacingY: 6 }, member, {
    itemClassName: 'GuildMemberItem',
  }),
  node(
    'ways',
    { at: [0, -502], size: [0, 96] },
    row(52),
    signButton,
    sideButton('apply', '申请列表', 'icon/friend'),
    sideButton('settings', '门派管理', 'icon/settings'),
    sideButton('quit', '退出门派', 'icon/house'),
  ),
  ...rowMenu(44),
);
