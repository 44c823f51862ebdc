import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { valueBar } from '../../ui/prefabs/bars';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, windowFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HandbookCell } from './HandbookCell';
import { HandbookStarRow } from './HandbookStarRow';

const places = [0, 1, 2, 3, 4];
const STAR = 26;

const stars = node(
  'starRow',
  { at: [0, 2], size: [130, STAR] },
  comp(HandbookStarRow, {
    slots: places.map(i => ref(`slot${i}`, GameSprite)),
    stars: places.map(i => ref(`star${i}`, GameSprite)),
  }),
  ...places.flatMap(i => {
    const props = { at: [(i - 2) * 24, 0], size: [STAR, STAR] } as const;
    return [sprite(`slot${i}`, props), sprite(`star${i}`, props)];
  }),
);

const activateBtn = button('btnGet', '', { at: [0, -86], size: [130, 48], fontSize: 24 });
activateBtn.components.push(comp(InputBlocker)); // a tap beside it opens the preview

const cell = node(
  'cell',
  { size: [162, 246] },
  comp(HandbookCell, {
    icon: ref('face', GameSprite),
    frame: ref('frame', GameSprite),
    nameLabel: ref('faceName', GameLabel),
    classIcon: ref('classIcon', GameSprite),
    starRow: ref('starRow', HandbookStarRow),
    glow: ref('glow'),
    pointsLabel: ref('gain', GameLabel),
    flyStart: ref('gain'),
    btnGet: ref('btnGet', ColorBtn),
  }),
  node('glow', { at: [0, 50], size: [154, 154] }, plate('ui/common/frame_selected')),
  node(
    'frame',
    { at: [0, 50], size: [142, 142] },
    comp(GameSprite, { source: 'shuzhi/quality/frame_1', sizeMode: 'custom' }),
  ),
  sprite('face', { at: [0, 50], size: [112, 112] }),
  sprite('classIcon', { at: [-54, 104], size: [42, 42] }),
  outlined('gain', '', { at: [66, 106], anchor: [1, 0.5], fontSize: 26, color: GOLD }),
  stars,
  outlined('faceName', '', { at: [0, -42], size: [156, 34], fontSize: 24 }),
  activateBtn,
);

const list = scrollList(
  'list',
  { size: [664, 820] },
  { type: 'grid', spacingX: 4, spacingY: 10, paddingTop: 10 },
  cell,
  { itemClassName: 'HandbookCell' },
);
list.components.push(fill()); // higher screens show more

export default windowFrame(
  'HandbookView',
  '图 鉴',
  panel(
    'pointsPanel',
    { size: [664, 126] },
    fill({ top: 104 }),
    outlined('tally', '', { at: [-312, 34], ...left, fontSize: 26, color: GOLD }),
    valueBar('pointsBar', { at: [-132, -6], size: [360, 36], hasText: false }),
    outlined('points', '', { at: [-132, -5], fontSize: 24 }),
    text('tip', '', { at: [-312, -40], ...left, fontSize: 22, color: MUTED }),
    button('claimBtn', '领取', { at: [146, 0], size: [150, 64], color: 'green' }),
    node('claimDot', { at: [214, 28] }, picture('ui/common/red_dot')),
    iconButton('listBtn', 'icon/chest', { at: [280, 8] }),
    outlined('listText', '奖励', { at: [280, -44], fontSize: 22 }),
  ),
  node(
    'filterBox',
    { size: [636, 84] },
    fill({ top: 240 }),
    tabBar('filters', { tab: [104, 84], spacing: 2, fontSize: 20, iconSize: 48 }),
  ),
  node('field', { size: [664, 820] }, fill({ top: 330, bottom: 116 }), list),
  node('tabBox', { size: [560, 84] }, fill({ right: 24, bottom: 18 }), tabBar('tabs', { tab: [136, 84] })),
  node(
    'flight',
    { size: [720, 1280] },
    fill(),
    node('point', { active: false, size: [30, 30] }, picture('ui/handbook/star_gold')),
    node('landing', { active: false, scale: 0.7 }, comp(SpinePlayer, { source: ResPath.effectPath('light_gold') })),
  ),
);
