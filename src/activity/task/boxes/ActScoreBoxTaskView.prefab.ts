import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { rewardBubble } from '../../../ui/common/reward/rewardPrefabs';
import { valueBar } from '../../../ui/prefabs/bars';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { actPage } from '../../view/actPage';
import { ActScoreTaskItem } from './ActScoreTaskItem';
import { boxTrack } from './boxTrack';

const WIDTH = 680;
const BOXES = 226;
const ROW = [WIDTH, 132] as const;

const task = node(
  'task',
  { size: ROW },
  plate('ui/common/row'),
  comp(ActScoreTaskItem, {
    progressLb: ref('progressLb', GameLabel),
    gradeLb: ref('gradeLb', GameLabel),
    tittle: ref('tittle', GameLabel),
    bar: ref('bar', ProgressBarEx),
    btn: ref('btn', ColorBtn),
  }),
  text('tittle', '', { ...left, at: [-316, 34], size: [300, 34], fontSize: 26, color: GOLD }),
  outlined('gradeLb', '', { ...left, at: [10, 34], fontSize: 24 }),
  valueBar('bar', { at: [-106, -22], size: [420, 28], fill: 'green', hasText: false }),
  outlined('progressLb', '', { at: [-106, -22], fontSize: 20 }),
  button('btn', '', { at: [236, 0], size: [150, 60], fontSize: 26 }),
);

const tasks = scrollList('sl_root', { size: [WIDTH, 590] }, { type: 'vertical', spacingY: 8 }, task, {
  itemClassName: 'ActScoreTaskItem',
});
tasks.components.push(fill({ top: 250 + BOXES, bottom: 4, centerX: 0 }));

export default actPage(
  'ActScoreBoxTaskView',
  'treasure',
  panel(
    'score',
    { size: [WIDTH, BOXES] },
    fill({ top: 240, centerX: 0 }),
    text('scoreCaption', '当前积分', { ...left, at: [-316, 84], fontSize: 24 }),
    outlined('myGrade', '', { ...left, at: [-206, 84], fontSize: 30, color: GOLD }),
    boxTrack('boxes', { at: [0, -22], size: [WIDTH - 30, 160] }),
  ),
  tasks,
  rewardBubble('bubble'),
);
