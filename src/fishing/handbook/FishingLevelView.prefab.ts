import { ResPath } from '../../core/res/ResPath';
import { comp, node, ref } from '../../engine/prefab';
import { riseRow } from '../../ui/common/attr/attrPrefabs';
import { valueBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { columnPopup } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { FishingTaskItem } from '../FishingTaskItem';

const WIDTH = 624;
const EDGE = WIDTH / 2 - 16;

const task = node(
  'task',
  { size: [WIDTH, 48] },
  plate('ui/common/row'),
  comp(FishingTaskItem, {
    titleLabel: ref('taskTitle', GameLabel),
    progressLabel: ref('taskProgress', GameLabel),
    doneImg: ref('taskDone'),
  }),
  text('taskTitle', '', { at: [-EDGE, 0], size: [440, 36], fontSize: 26, ...left }),
  text('taskProgress', '', { at: [EDGE, 0], size: [130, 36], fontSize: 26, color: GOLD, ...right }),
  node('taskDone', { at: [EDGE - 20, 0], scale: 0.7 }, picture('ui/common/tick')),
);

export default columnPopup(
  'FishingLevelView',
  '魂师等级',
  { width: 680, spacing: 14 },
  node(
    'stage',
    { size: [640, 220] },
    picture('ui/fishing/banner_night'),
    node('figure', { at: [170, -86], scale: 0.7 }, comp(SpinePlayer, { source: ResPath.spinePath('fisher') })),
    outlined('rank', '', { at: [-284, 40], size: [280, 52], fontSize: 40, color: GOLD, ...left }),
    valueBar('exp', { at: [-134, -40], size: [300, 32], fill: 'blue' }),
  ),
  text('levelTitle', '等级加成', { fontSize: 26, color: GOLD }),
  layoutList('rises', { size: [WIDTH, 0] }, { type: 'vertical', spacingY: 4 }, riseRow('rise', { size: [WIDTH, 48] })),
  node(
    'island',
    { size: [WIDTH, 48] },
    text('islandText', '解锁新岛屿', { at: [-EDGE, 0], fontSize: 26, ...left }),
    text('islandName', '', { at: [EDGE, 0], size: [360, 36], fontSize: 26, color: GOLD, ...right }),
  ),
  text('state', '', { fontSize: 22, color: MUTED }),
  node(
    'breaking',
    { size: [WIDTH, 0] },
    column(12),
    text('breakTitle', '突破任务', { fontSize: 26, color: GOLD }),
    layoutList('tasks', { size: [WIDTH, 0] }, { type: 'vertical', spacingY: 6 }, task),
    text('hint', '', { fontSize: 22, color: MUTED }),
    node(
      'breakPlace',
      { size: [220, 76] },
      button('breakBtn', '突 破', { size: [220, 72], color: 'green' }),
      node('breakDot', { at: [104, 32] }, picture('ui/common/red_dot')),
    ),
  ),
);
