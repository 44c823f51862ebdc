/*
 * Lays out the window for one lane's fighters: a head count, a scrolling list, a tip for when the
 * list is empty, and a row menu. The row template is built first and handed to the list, and its
 * component receives the row's parts by ref. The frame's title is left empty, since the window
 * writes the lane's name there on each refresh.
 */
import { Layout } from '../../engine/components/Layout';
import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { rowMenu } from '../../ui/common/menu/rowMenuPrefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildWarMemberItem } from './GuildWarMemberItem';

/**
 * Shared by the row and the list so that both stay equally wide. In the 684 wide frame it leaves
 * 28 on either side.
 */
const WIDTH = 628;

/**
 * The anchor is at the left middle, so the left edge stays at -156 while the grid grows to the
 * right. The scale also shrinks the spacing: 8 becomes about 4.6 on the row.
 */
const heroes = node(
  'heroes',
  { at: [-156, -34], anchor: [0, 0.5], scale: 0.58 },
  comp(Layout, { type: 'grid', resizeMode: 'container', spacingX: 8 }),
  comp(ItemGrid, { perRow: 5, itemComponentName: 'ItemIcon' }),
  itemIcon('hero', {}, { showNum: false }),
);

/**
 * Each ref has to match the name of a child below. The buttons are 56 high around 36 and -36,
 * which leaves 16 between them.
 */
const member = node(
  'member',
  { size: [WIDTH, 168] },
  plate('ui/common/row'),
  comp(GuildWarMemberItem, {
    head: ref('head', HeadIconComponent),
    name_lb: ref('name_lb', GameLabel),
    placeLb: ref('placeLb', GameLabel),
    powerLb: ref('powerLb', GameLabel),
    heroes: ref('heroes', ItemGrid),
    up_btn: ref('up_btn', ColorBtn),
    dispatchBtn: ref('dispatchBtn', ColorBtn),
  }),
  outlined('placeLb', '', { at: [-290, 0], size: [40, 44], fontSize: 30, color: GOLD }),
  headIcon('head', { at: [-214, 0], scale: 0.94 }),
  text('name_lb', '', { at: [-154, 48], size: [196, 34], fontSize: 24, overflow: 'ellipsis', ...left }),
  text('powerLb', '', { at: [182, 48], size: [140, 30], fontSize: 22, color: GOLD, ...right }),
  heroes,
  button('up_btn', '上移', { at: [246, 36], size: [120, 56], fontSize: 24 }),
  button('dispatchBtn', '派遣', { at: [246, -36], size: [120, 56], fontSize: 24, color: 'blue' }),
);

/**
 * The caption ends at -10 and the count begins at 6, so a longer count grows away from the
 * caption. The tip starts inactive and is handed to the list by ref.
 */
export default popupFrame(
  'GuildWarRoutePopup',
  '',
  [684, 900],
  text('countCaption', '本路人数', { at: [-10, 360], fontSize: 24, color: MUTED, ...right }),
  text('countLb', '', { at: [6, 360], fontSize: 28, color: GOLD, ...left }),
  scrollList('members', { at: [0, -44], size: [WIDTH, 750] }, { type: 'vertical', spacingY: 8 }, member, {
    itemClassName: 'GuildWarMemberItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '此路尚无人镇守，可从其他路派人前来', { fontSize: 26, color: MUTED, active: false }),
  ...rowMenu(30),
);
