/*
 * Stacks the window of the game before the login from back to front: the board, the bar with
 * score, hearts and skip button, then the start panel. The board finds its labels and hearts here
 * by name.
 */
import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { outlined } from '../../ui/prefabs/texts';
import { scoreLine, startPanel } from '../panel/startPanel';
import { snakeBoard, snakeLives } from './snakeBoard';

export default node(
  'SnakeGameView',
  { size: [720, 1280] },
  fill(),
  snakeBoard(),
  node(
    'top',
    { at: [0, 560], size: [720, 80] },
    fill({ top: 36 }),
    scoreLine({ at: [0, 0] }),
    snakeLives({ at: [-310, 0] }),
    button('skipBtn', '跳过', { at: [270, 0], size: [140, 62], color: 'blue' }),
  ),
  startPanel({ title: '贪吃蛇', at: [0, 60] }, outlined('verdict', '', { fontSize: 32, color: GOLD })),
);
