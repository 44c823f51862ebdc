import { ResPath } from '../../../core/res/ResPath';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { SnowfieldLevelBadge } from '../../../ui/common/display/SnowfieldLevelBadge';
import { SnowmanLevelIcon } from '../../../ui/common/display/SnowmanLevelIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { boardGrid } from '../../../ui/prefabs/boardGrid';
import { button, iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { background, panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { light } from '../../view/effectPrefabs';
import { PLOT_MIDDLE, PLOT_ORIGIN, PLOT_SIZE, PLOT_STEP } from './snowmen';

const [ROWS, COLUMNS] = [6, 5];
const FIELD = [COLUMNS * PLOT_STEP[0], ROWS * PLOT_STEP[1] + 16] as const;
const MIDDLE = [PLOT_MIDDLE.x, PLOT_MIDDLE.y] as const;

const piece = { at: [PLOT_ORIGIN.x, PLOT_ORIGIN.y], anchor: [0, 1], size: PLOT_SIZE } as const;

const plot = node(
  'plot',
  piece,
  comp(SnowfieldLevelBadge, {
    icon: ref('plotPicture', GameSprite),
    lb_bg: ref('levelGround', GameSprite),
    levelLabel: ref('plotLevel', GameLabel),
    effect: ref('whirl', SpinePlayer),
  }),
  sprite('plotPicture', { at: [MIDDLE[0], -80], size: [128, 56] }),
  sprite('levelGround', { at: [MIDDLE[0], -100], size: [70, 28] }),
  outlined('plotLevel', '', { at: [MIDDLE[0], -100], fontSize: 20 }),
  light('whirl', 'burst_white', 0.4, MIDDLE),
);

const snowman = node(
  'snowman',
  piece,
  comp(SnowmanLevelIcon, {
    icon: ref('figure', GameSprite),
    effect: ref('melting', SpinePlayer),
    floatImg: ref('prize', GameSprite),
    floatLabel: ref('points', GameLabel),
  }),
  node('figure', comp(GameSprite)),
  node('melting', { at: MIDDLE, scale: 0.5, active: false }, comp(SpinePlayer)),
  node('prize', { active: false, size: [90, 90] }, comp(GameSprite, { source: 'item/chest_gold', sizeMode: 'custom' })),
  outlined('points', '', { active: false, fontSize: 34, color: GOLD }),
);

export default node(
  'ActSnowmanMergeView',
  { size: [720, 1076] },
  fill(),
  background('ui/bg/bg_snow_mountain'),
  node(
    'head',
    { size: [720, 110] },
    fill({ top: 0 }),
    plate('ui/common/shade'),
    node('title', { at: [-330, 16], anchor: [0, 0.5], scale: 0.8 }, comp(GameSprite)),
    outlined('lb_time', '', { at: [-326, -36], fontSize: 24, ...left }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [306, 0] }),
  ),
  panel(
    'goals',
    { size: [692, 108] },
    fill({ top: 116 }),
    outlined('fieldText', '', { at: [-322, 22], fontSize: 30, color: GOLD, ...left }),
    outlined('goalText', '', { at: [-322, -22], fontSize: 24, ...left }),
    node(
      'goal',
      { at: [220, 0], size: [230, 100] },
      comp(ColorBtn),
      sprite('goalPicture', { at: [-54, 0], size: [88, 88] }),
      itemIcon('goalReward', { at: [54, 0], scale: 0.8 }, { touchEnabled: false }),
    ),
  ),
  node(
    'field',
    { size: FIELD },
    fill({ top: 228, bottom: 186 }),
    node(
      'snow',
      { size: FIELD },
      boardGrid('plots', { columns: COLUMNS, rows: ROWS, step: PLOT_STEP }, plot),
      boardGrid('snowmen', { columns: COLUMNS, rows: ROWS, step: PLOT_STEP }, snowman),
    ),
    node('autoCover', { size: FIELD, active: false }, comp(InputBlocker)),
    light('fieldUp', 'pillar_gold', 1.6),
    panel(
      'intro',
      { size: [420, 300], active: false },
      outlined('introTitle', '进入新的雪场', { at: [0, 104], fontSize: 30, color: GOLD }),
      outlined('introText', '', { at: [0, 52], fontSize: 34 }),
      node(
        'introLight',
        { at: [0, -40] },
        comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle' }),
      ),
      itemIcon('introReward', { at: [0, -40] }, { touchEnabled: false }),
      outlined('introGoal', '目标奖励', { at: [0, -122], fontSize: 22 }),
    ),
  ),
  panel(
    'controls',
    { size: [720, 180] },
    fill({ bottom: 0 }),
    outlined('scoreText', '', { at: [0, 58], fontSize: 26, color: GOLD }),
    sideButton('rank', '排行', 'ui/icon/rank', { at: [-300, -24] }),
    sideButton('goals', '达标', 'ui/icon/task', { at: [-196, -24] }),
    button('autoBtn', '自动融合', { at: [0, -22], size: [250, 80] }),
    sideButton('preview', '预览', 'ui/icon/gift', { at: [196, -24] }),
    sideButton('market', '集市', 'ui/icon/shop', { at: [300, -24] }),
  ),
);
