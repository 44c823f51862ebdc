import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { outlined, text } from '../../ui/prefabs/texts';
import { scoreLine, startPanel } from '../panel/startPanel';
import { miniTower } from './miniTower';
import { towerStage } from './towerStage';

export default node(
  'MiniTowerGame',
  { size: [720, 1280] },
  fill(),
  ...towerStage(miniTower),
  node('floors', { size: [0, 60] }, fill({ top: 24, left: 170 }), scoreLine()),
  node(
    'clock',
    { size: [160, 60] },
    fill({ top: 100, left: 20 }),
    text('clockCaption', '剩余时间', { at: [-24, 14], fontSize: 22 }),
    outlined('countdown', '', { at: [-24, -16], fontSize: 30, color: GOLD }),
  ),
  node('leave', { size: [140, 64] }, fill({ top: 24, right: 20 }), button('skipBtn', '跳过', { size: [140, 64] })),
  startPanel({}, outlined('verdict', '', { fontSize: 32, color: GOLD })),
);
