import { comp, type NodeProps, node, ref } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { titleBar } from '../../../ui/prefabs/frames';
import { fill, row } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { AdvBuffItem } from './AdvBuffItem';

const screen: NodeProps = { size: [720, 1280] };

const progress = node(
  'StageProgress',
  { at: [-262, -30], size: [184, 170] },
  node(
    'progress',
    { at: [0, 48], size: [184, 70] },
    plate('ui/common/shade'),
    outlined('lb_stage', '', { at: [-80, 0], size: [110, 38], ...left, fontSize: 28, color: GOLD }),
    outlined('lb_wave', '', { at: [80, 0], anchor: [1, 0.5], fontSize: 24 }),
  ),
  node(
    'stageRewardBtn',
    { at: [0, -35], size: [184, 84] },
    plate('ui/common/shade'),
    comp(ScaleButton),
    node('claimMark', { active: false, at: [-54, 0], scale: 0.7 }, picture('ui/common/flare_5')),
    node('rewardIcon', { at: [-54, 0], scale: 0.6 }, picture('ui/task/treasure_chest')),
    outlined('lb_rewardStage', '', { at: [34, 17], size: [96, 28], fontSize: 22, color: GOLD }),
    outlined('lb_rewardState', '', { at: [34, -15], size: [96, 28], fontSize: 22 }),
  ),
);

const buff = node(
  'buff',
  { size: [76, 92] },
  comp(AdvBuffItem, { touchable: true, icon: ref('buffIcon', GameSprite), time: ref('buffTime', GameLabel) }),
  sprite('buffIcon', { at: [0, 12], size: [64, 64] }),
  outlined('buffTime', '', { at: [0, -34], size: [80, 26], fontSize: 18 }),
);

/** One below the other, beside the last enemy. */
const buffs = node(
  'RunningBuffs',
  { at: [0, -180] },
  layoutList('Allbuff', { at: [-316, 46], size: [76, 0], anchor: [0.5, 1] }, { type: 'vertical', spacingY: 4 }, buff),
  node(
    'buffTip',
    { at: [-268, 0], size: [440, 52], anchor: [0, 0.5] },
    plate('ui/common/shade'),
    text('lb_buffTip', '', { at: [16, 0], size: [408, 40], ...left, fontSize: 22 }),
  ),
  node(
    'gained',
    { at: [0, -160], size: [440, 84] },
    plate('ui/common/shade'),
    node(
      'gainedLine',
      row(12),
      outlined('gainedText', '获得', { fontSize: 28 }),
      outlined('lb_gainedName', '', { fontSize: 30, color: GOLD }),
      outlined('lb_gainedValue', '', { fontSize: 34, color: '#9dff6a' }),
    ),
  ),
);

export default node(
  'WaveChallengeView',
  screen,
  fill(),
  node('battle', screen, fill()),
  node(
    'top',
    { size: [720, 90] },
    fill({ top: 12 }),
    titleBar('除魔竞魁'),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [310, 0] }),
  ),
  node(
    'sides',
    { size: [720, 0] },
    fill({ top: 190 }),
    progress,
    buffs,
    node(
      'timeLeft',
      { at: [262, 18], size: [184, 70] },
      plate('ui/common/shade'),
      text('timeText', '剩余时间:', { at: [0, 16], fontSize: 20, color: MUTED }),
      outlined('time', '', { at: [0, -13], size: [172, 34], fontSize: 26 }),
    ),
    sideButton('rank', '排行', 'ui/main/btn_crown', { at: [304, -80] }),
    sideButton('board', '奖励', 'ui/main/btn_gift', { at: [304, -186] }),
    sideButton('adv', '观看视频', 'ui/common/btn_play', { at: [304, -292] }),
  ),
  node(
    'bottom',
    { size: [720, 150] },
    fill({ bottom: 12 }),
    node('ground', { size: [700, 130] }, plate('ui/common/shade')),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-290, 0] }),
    text('powerText', '战斗力', { at: [-150, 28], fontSize: 22, color: MUTED }),
    outlined('power', '', { at: [-150, -12], size: [180, 44], fontSize: 34, color: GOLD }),
    sideButton('team', '布阵', 'ui/main/btn_team', { at: [20, 0] }),
    costList('costs', { at: [160, -18] }),
    sideButton('inspire', '激励', 'ui/main/btn_notice', { at: [280, 0] }),
    outlined('inspireLevel', '', { at: [160, 28], fontSize: 24, color: '#9dff6a' }),
  ),
);
