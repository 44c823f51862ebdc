import { formationTeamBtn } from '../../battle/formation/edit/formationTeamBtnPrefab';
import { comp, node, ref } from '../../engine/prefab';
import { rewardBubble } from '../../ui/common/reward/rewardPrefabs';
import { progressBar } from '../../ui/prefabs/bars';
import { button, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { landscape, titleBar } from '../../ui/prefabs/frames';
import { column, fill, row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { rewardTrack } from '../../ui/prefabs/tracks';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TweenHolder } from '../../ui/widgets/TweenHolder';
import { QualifyingBoxItem } from './QualifyingBoxItem';
import { QualifyingResultDot } from './QualifyingResultDot';
import { tierBadge } from './tier/tierBadgePrefab';

const WIDTH = 680;

const game = node(
  'game',
  { size: [52, 52] },
  comp(QualifyingResultDot, { sign: ref('sign', GameSprite) }),
  sprite('sign', { size: [52, 52] }),
);

const box = node(
  'box',
  { size: [0, 96] },
  comp(QualifyingBoxItem, {
    box: ref('chest', GameSprite),
    button: ref('chest', ScaleButton),
    shake: ref('chest', TweenHolder),
    tick: ref('tick'),
    need: ref('need', GameLabel),
  }),
  node(
    'chest',
    { at: [0, 18], size: [84, 84] },
    comp(GameSprite, { sizeMode: 'custom' }),
    comp(ScaleButton),
    comp(TweenHolder),
  ),
  node('tick', { at: [24, 0], size: [44, 44] }, picture('ui/common/tick')),
  outlined('need', '', { at: [0, -40], fontSize: 22 }),
);

/** Two ways on each side of the emblem. */
const ways = (name: string, x: number, ...buttons: ReturnType<typeof sideButton>[]) =>
  node(name, { at: [x, 470], size: [96, 0], anchor: [0.5, 1] }, column(16), ...buttons);

export default node(
  'QualifyingView',
  { size: [720, 1280] },
  fill(),
  landscape('scene'),
  node(
    'head',
    { size: [WIDTH, 0], anchor: [0.5, 1] },
    fill({ top: 18, centerX: 0 }),
    column(10),
    node('titleBg', { size: [420, 76] }, titleBar('天命之战')),
    node(
      'season',
      { size: [WIDTH, 48] },
      plate('ui/common/shade'),
      text('countdown', '', { at: [-WIDTH / 2 + 20, 0], size: [380, 36], fontSize: 24, ...left }),
      text('myScore', '', { at: [WIDTH / 2 - 20, 0], size: [240, 36], fontSize: 24, color: GOLD, ...right }),
    ),
  ),
  ways(
    'leftWays',
    -304,
    sideButton('reward', '奖励', 'icon/gift'),
    sideButton('record', '记录', 'icon/scroll'),
    sideButton('rank', '排行', 'icon/rank'),
  ),
  ways(
    'rightWays',
    304,
    sideButton('area', '', 'icon/map'),
    sideButton('shop', '商店', 'icon/shop'),
    sideButton('help', '说明', 'icon/info'),
  ),
  node(
    'middle',
    tierBadge('badge', { at: [0, 290], scale: 1.25, isWhole: true, stars: 'arc' }),
    node(
      'promotion',
      { at: [0, -14], size: [0, 60] },
      row(14),
      plate('ui/common/shade'),
      node('space', { size: [6, 10] }),
      text('promotionText', '', { fontSize: 24, color: GOLD }),
      layoutList('games', {}, { type: 'horizontal', spacingX: 8 }, game, { itemComponentName: 'QualifyingResultDot' }),
      node('space2', { size: [6, 10] }),
    ),
    node(
      'income',
      { at: [0, -134], size: [WIDTH, 150] },
      plate('ui/common/panel'),
      node('incomeChest', { at: [-256, -46], scale: 0.62 }, comp(SpinePlayer)),
      text('incomeTitle', '挂机收益', { at: [-172, 32], fontSize: 24, color: MUTED, ...left }),
      sprite('incomeIcon', { at: [-40, 32], size: [40, 40] }),
      text('incomeRate', '', { at: [-12, 32], size: [180, 36], fontSize: 26, color: GOLD, ...left }),
      progressBar('incomeBar', { at: [-12, -20], size: [320, 28], fill: 'green' }),
      outlined('incomeFull', '已满', { at: [-12, -54], fontSize: 22, color: '#ff8a6b' }),
      button('incomeBtn', '领 取', { at: [248, 0], size: [150, 68], color: 'green' }),
    ),
    node(
      'daily',
      { at: [0, -328], size: [WIDTH, 214] },
      plate('ui/common/panel'),
      text('dailyTitle', '挑战次数奖励：', { at: [-316, 80], fontSize: 24, color: MUTED, ...left }),
      text('today', '', { at: [-140, 80], fontSize: 26, color: GOLD, ...left }),
      rewardTrack('boxes', { at: [0, -22], size: [600, 156] }, box, {
        spacing: 108,
        list: { itemComponentName: 'QualifyingBoxItem' },
      }),
    ),
  ),
  node(
    'foot',
    { size: [720, 150] },
    fill({ bottom: 14 }),
    node('back', { at: [-296, -20] }, iconButton('closeBtn', 'ui/common/btn_back')),
    formationTeamBtn('teamBtn', { at: [-150, -20], size: [170, 80] }),
    button('matchBtn', '匹 配', { at: [80, -20], size: [260, 92], fontSize: 36 }),
    outlined('left', '', { at: [284, -20], size: [136, 36], fontSize: 26 }),
  ),
  rewardBubble('bubble'),
);
