/*
 * Builds the nodes of the window with a player's own details: a card with head, title and facts,
 * the team, the servant panel and a grid of small buttons. The servant panel is the one of the
 * popup about other players, here with a button to rebel that is seen only beside a master.
 */
import { teamRow } from '../../battle/formation/board/teamPrefabs';
import { Layout } from '../../engine/components/Layout';
import { comp, type NodeProps, node } from '../../engine/prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { left, text } from '../../ui/prefabs/texts';
import { masterPanel } from '../card/masterPrefab';
import { headIcon } from '../head/HeadIcon.prefab';
import { titleBadge } from '../title/titleBadge';

/** "战力：12.3万" */
const fact = (name: string, caption: string, at: NodeProps['at'], width = 330) =>
  node(
    `${name}Row`,
    { at },
    text('caption', caption, { anchor: [0, 0.5], fontSize: 24, color: MUTED }),
    text(name, '', { ...left, at: [74, 0], size: [width, 32], fontSize: 24 }),
  );

/**
 * Four of these fill a row of the grid exactly: 4 * 136 + 3 * 12 = 580, the width of its
 * container. A wider button or gap would leave only three to a row.
 */
const small = (name: string, caption: string) =>
  button(name, caption, { size: [136, 60], color: 'blue', fontSize: 22 });

export default popupFrame(
  'RoleDetailView',
  '个人信息',
  [660, 970],
  panel(
    'card',
    { at: [0, 300], size: [600, 250] },
    headIcon('head', { at: [-220, 40], scale: 1.2 }),
    titleBadge('titleBadge', { at: [-216, -80], scale: 0.62 }),
    text('lb_name', '', { ...left, at: [-120, 92], size: [230, 40], fontSize: 30, color: GOLD }),
    iconButton('btn_rename', 'ui/common/btn_edit', { at: [150, 92], size: [52, 52] }),
    iconButton('btn_wx', 'ui/common/btn_wechat', { at: [230, 92], size: [52, 52] }),
    fact('lb_id', 'ID：', [-120, 42]),
    fact('lb_server', '区服：', [-120, 4]),
    fact('lb_guild', '门派：', [-120, -34]),
    fact('lb_power', '战力：', [-120, -72], 120),
    fact('lb_stage', '关卡：', [90, -72], 120),
  ),
  panel('teamPanel', { at: [0, 57], size: [600, 216] }, teamRow('team', { at: [0, -100] })),
  masterPanel(
    { at: [0, -136], size: [600, 150] },
    '自由之身，尚无主人',
    button('btn_servant', '反抗', { at: [210, 0], size: [140, 64], color: 'red', fontSize: 24 }),
  ),
  node(
    'buttons',
    { at: [0, -231], size: [580, 0], anchor: [0.5, 1] },
    comp(Layout, { type: 'grid', resizeMode: 'container', spacingX: 12, spacingY: 14 }),
    small('btn_avatar', '个性设置'),
    small('btn_setting', '设置'),
    small('btn_server', '选择区服'),
    small('btn_notice', '公告'),
    small('btn_redeem', '兑换码'),
    small('btn_kefu', '联系客服'),
    small('btn_phone', '绑定手机'),
    small('btn_collect', '收藏'),
    small('btn_edge', '屏幕边距'),
    small('btn_logout', '退出登录'),
  ),
);
