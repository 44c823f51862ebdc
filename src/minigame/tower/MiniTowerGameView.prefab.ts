import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { scoreLine, startPanel } from '../panel/startPanel';
import { miniTower } from './miniTower';
import { towerStage } from './towerStage';

export default node(
  'MiniTowerGame',
  { size: [720, 1280] },
  fill(),
  ...towerStage(miniTower),
  node('floors', { size: [0, 60] }, fill({ top: 24, left: 20 }), scoreLine({ anchor: [0, 0.5] })),
  node(
    'clock',
    { size: [160, 60] },
    fill({ top: 100, left: 20 }),
    text('clockCaption', '剩余时间', { at: [-72, 14], fontSize: 22, ...left }),
    outlined('countdown', '', { at: [-72, -18], fontSize: 30, color: GOLD, ...left }),
  ),
  node('leave', { size: [140, 64] }, fill({ top: 24, right: 20 }), button('skipBtn', '跳过', { size: [140, 64] })),
  startPanel(),
);
