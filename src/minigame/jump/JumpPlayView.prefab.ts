import { ResPath } from '../../core/res/ResPath';
import { node } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { background } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { startPanel } from '../panel/startPanel';
import { jumpBoard } from './jumpBoard';

export default node(
  'JumpPlayView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_lake_meadow'),
  jumpBoard({ model: ResPath.modelPath('hero_jumper/hero_jumper') }),
  node(
    'goal',
    { at: [0, 560], size: [260, 100] },
    fill({ top: 40 }),
    plate('ui/common/shade'),
    outlined('goalText', '目标分数', { at: [0, 24], fontSize: 26 }),
    outlined('target', '', { at: [0, -20], fontSize: 44, color: GOLD }),
  ),
  startPanel({ at: [0, 170] }),
  node(
    'foot',
    { at: [-300, -578], size: [88, 88] },
    fill({ bottom: 18 }),
    iconButton('closeBtn', 'ui/common/btn_back'),
  ),
);
