import { comp, node, ref } from '../../../engine/prefab';
import { button, costButton, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SegmentProgressBar } from '../../../ui/widgets/SegmentProgressBar';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPage } from '../../view/actPage';
import { effectLayer, light } from '../../view/effectPrefabs';
import { ROOM, STEP } from './BingoStage';
import { CultivateGridCell } from './CultivateGridCell';
import { drawGoal } from './drawGoal';

const WIDTH = 680;
const BAR = 530;
const CELL = [92, 92] as const;
const FIELD = [WIDTH, ROOM * STEP[1] + 4] as const;

/** Each `LineWay` from the cell before: from above, from the left, from the upper right and the upper left. */
const ways = [
  { at: [0, STEP[1] / 2], size: [12, 44], angle: 0 },
  { at: [-STEP[0] / 2, 0], size: [12, 52], angle: 90 },
  { at: [STEP[0] / 2, STEP[1] / 2], size: [12, 66], angle: -48 },
  { at: [-STEP[0] / 2, STEP[1] / 2], size: [12, 66], angle: 48 },
] as const;

const cell = node(
  'cell',
  { size: CELL },
  comp(CultivateGridCell, {
    touchable: true,
    ground: ref('ground', GameSprite),
    picture: ref('picture', GameSprite),
    creature: ref('creature', SpinePlayer),
    num: ref('cellNum', GameLabel),
    gotLb: ref('gotLb', GameLabel),
    ways: ref('ways'),
  }),
  node('ground', { size: CELL }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
  node('ways', ...ways.map((way, i) => node(`way${i}`, way, plate('ui/common/bar_yellow')))),
  sprite('picture', { size: [72, 72] }),
  node('creature', { scale: 0.42 }, comp(SpinePlayer, { defaultAction: 'daiji' })),
  outlined('cellNum', '', { at: [0, -34], fontSize: 20 }),
  outlined('gotLb', '已获得', { at: [0, -34], fontSize: 20, color: GOLD }),
);

export default actPage(
  'ActCultivateDrawView',
  'spring_garden',
  node(
    'guest',
    { size: [WIDTH, 220] },
    fill({ top: 10 }),
    node('top', { at: [196, -92], scale: 0.9 }, comp(SpinePlayer, { defaultAction: 'daiji' })),
    light('arrival', 'reward_burst_gold', 0.9, [196, 0]),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [294, 64] }),
  ),
  panel(
    'progress',
    { size: [WIDTH, 118] },
    fill({ top: 236 }),
    outlined('progressNum', '', { at: [-294, -38], size: [84, 30], fontSize: 22, color: GOLD, overflow: 'shrink' }),
    node(
      'progressBar',
      { at: [-250, -38], size: [BAR, 24], anchor: [0, 0.5] },
      plate('ui/common/bar_bg'),
      comp(SegmentProgressBar, { bar: ref('progressFill'), length: BAR - 8 }),
      node('progressFill', { at: [4, 0], size: [0, 16], anchor: [0, 0.5] }, plate('ui/common/bar_green')),
    ),
    layoutList('goals', { at: [-250, 12], anchor: [0, 0.5] }, { type: 'horizontal' }, drawGoal),
  ),
  node(
    'controls',
    { size: [WIDTH, 104] },
    fill({ bottom: 2 }),
    costButton('onceBtn', '', { at: [-150, 0], size: [250, 96], fontSize: 28 }),
    costButton('tenBtn', '', { at: [150, 0], size: [250, 96], fontSize: 28, color: 'purple' }),
    button('resetBtn', '重置', { size: [250, 84], fontSize: 30, active: false }),
  ),
  node(
    'field',
    { size: FIELD },
    fill({ top: 358, bottom: 110 }),
    node(
      'stage',
      { size: FIELD },
      layoutList('cells', {}, { type: 'grid', spacingX: STEP[0] - CELL[0], spacingY: STEP[1] - CELL[1] }, cell),
      light('wave', 'wave_burst_gold', 2.6),
      light('renewal', 'renewal_burst_gold', 2.6),
      effectLayer('lights', FIELD, 0.7),
      effectLayer('figures', FIELD, 0.42),
    ),
  ),
);
