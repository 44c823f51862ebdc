import { ResPath } from '../../../core/res/ResPath';
import { SkeletonData } from '../../../engine/assets/SkeletonData';
import { Mask } from '../../../engine/components/Mask';
import { asset, comp, node, ref } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { button, costButton, iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { checkBox } from '../../../ui/prefabs/checkBox';
import { GOLD, PALE } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { GreyEffect } from '../../../ui/widgets/GreyEffect';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPage, BANNER_SIZE } from '../../view/actPage';
import { BoardRewardParts } from './BoardRewardCell';

const FIELD = [680, 728] as const;

const effect = (name: string, path: string, scale: number, y = 0) =>
  node(name, { at: [0, y], scale, active: false }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));

/** For the places of the board. */
const cell = node(
  'cell',
  { active: false },
  comp(BoardRewardParts, {
    building: ref('building', GameSprite),
    glow: ref('glow'),
    shine: ref('shine', SpinePlayer),
    pickup: ref('pickup', SpinePlayer),
    reward: ref('reward'),
    icon: ref('rewardIcon', GameSprite),
    num: ref('rewardNum', GameLabel),
    marker: ref('marker'),
  }),
  node('glow', { at: [0, 30], scale: 0.8 }, picture('ui/common/flare_gold')),
  sprite('building', { at: [0, 44], size: [90, 120] }),
  effect('shine', 'building_shine_gold', 0.3, 40),
  node(
    'reward',
    { at: [0, 12], size: [72, 72] },
    node('marker', { scale: 0.5 }, picture('ui/common/flare_blue')),
    sprite('rewardIcon', { size: [50, 50] }),
    outlined('rewardNum', '', { at: [0, -24], fontSize: 20 }),
  ),
  effect('pickup', 'building_burst_gold', 0.8, 40),
);

const board = node(
  'board',
  { size: FIELD },
  fill({ top: 240, bottom: 108 }),
  comp(Mask),
  sprite('ground', { size: [720, 1280] }),
  node(
    'way',
    { at: [0, -42], scale: 0.9 },
    node('stones'),
    node('stone', { size: [112, 93], active: false }, plate('ui/common/stepping_stone_square_6')),
    node('rewards', cell),
    effect('arrival', 'lap_burst_gold', 0.8),
    node('figures', node('figure', node('role', comp(SpineModelComponent, { scale: 0.6 })))),
  ),
  spine('scenery', 'meadow_light', { at: [0, 200], scale: 2, opacity: 70, active: false }, 'idle'),
  node(
    'die',
    { at: [0, -40], active: false },
    comp(SpinePlayer, { data: asset(SkeletonData, 'spine/lap_dice/lap_dice') }),
  ),
);

const goalIcon = itemIcon('goalIcon', { at: [268, 6] });
goalIcon.components.push(comp(GreyEffect, { enabled: false }));

export default actPage(
  'ActLapBoardView',
  'lake_spring',
  node(
    'goal',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    outlined('goalText', '', { at: [110, 62], fontSize: 26, color: GOLD }),
    node(
      'goalBar',
      { at: [110, 18], size: [200, 32] },
      plate('ui/common/bar_bg'),
      comp(ProgressBarEx, { bar: ref('goalFill'), length: 192 }),
      node('goalFill', { at: [-96, 0], size: [0, 24], anchor: [0, 0.5] }, plate('ui/common/bar_green')),
      outlined('goalNum', '', { fontSize: 22 }),
    ),
    button('claimBtn', '领取', { at: [110, -46], size: [160, 60], color: 'green' }),
    button('detailsBtn', '奖励详情', { at: [110, -46], size: [160, 60], color: 'blue', fontSize: 26 }),
    goalIcon,
    node('goalGot', { at: [268, 6], active: false }, picture('ui/common/tick')),
  ),
  board,
  node(
    'facts',
    { size: FIELD },
    fill({ top: 240, bottom: 108 }),
    outlined('laps', '', { at: [-280, 330], fontSize: 32, color: GOLD }),
    sideButton('market', '集市', 'ui/icon/shop', { at: [290, 306] }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [-294, 266] }),
    costList('owned', { at: [-276, -332] }),
    checkBox('skip', '跳过动画', { at: [244, -332], color: PALE }),
  ),
  node(
    'controls',
    { size: [680, 104] },
    fill({ bottom: 2 }),
    costButton('onceBtn', '投1掷', { at: [-150, 0], size: [250, 96], fontSize: 28 }),
    costButton('tenBtn', '投10掷', { at: [150, 0], size: [250, 96], fontSize: 28, color: 'purple' }),
  ),
);
