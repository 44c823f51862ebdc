import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { outlined } from '../../ui/prefabs/texts';
import { startPanel } from '../panel/startPanel';
import { scorePage } from '../score/scorePage';
import { snakeBoard, snakeLives } from './snakeBoard';

export default scorePage(
  'ActSnakeScoreView',
  'snake',
  {
    board: [snakeBoard()],
    onBanner: [button('rewardBtn', '奖励', { at: [236, 50], size: [150, 62], color: 'blue' })],
    overBanner: [snakeLives({ at: [-290, -64] })],
  },
  startPanel({ at: [0, -110] }, outlined('attempts', '', { fontSize: 24, color: GOLD })),
);
