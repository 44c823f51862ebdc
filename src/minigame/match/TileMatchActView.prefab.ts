import { GOLD } from '../../ui/prefabs/colors';
import { landscape } from '../../ui/prefabs/frames';
import { outlined } from '../../ui/prefabs/texts';
import { startPanel } from '../panel/startPanel';
import { scorePage } from '../score/scorePage';
import { playLine, tileMatchStage } from './tileMatchStage';

export default scorePage(
  'TileMatchActView',
  'match',
  { board: [landscape('scene'), tileMatchStage(24)], overBanner: [playLine({ at: [0, 60] })] },
  startPanel({ at: [0, -200] }, outlined('attempts', '', { fontSize: 24, color: GOLD })),
);
