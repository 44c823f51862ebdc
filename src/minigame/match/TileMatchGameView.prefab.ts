import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { landscape } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { outlined } from '../../ui/prefabs/texts';
import { scoreLine, startPanel } from '../panel/startPanel';
import { playLine, tileMatchStage } from './tileMatchStage';

export default node(
  'TileMatchGameView',
  { size: [720, 1280] },
  fill(),
  landscape('scene'),
  tileMatchStage(50),
  node(
    'top',
    { at: [0, 550], size: [720, 140] },
    fill({ top: 24 }),
    scoreLine({ at: [0, 34] }),
    button('skipBtn', '跳过', { at: [262, 34], size: [160, 64], color: 'blue' }),
    playLine({ at: [0, -40] }, '距离目标'),
  ),
  startPanel({ title: '驱年兽', at: [0, -260] }, outlined('verdict', '', { fontSize: 32, color: GOLD })),
);
