import { startPanel } from '../../../minigame/panel/startPanel';
import { scorePage } from '../../../minigame/score/scorePage';
import { GOLD } from '../../../ui/prefabs/colors';
import { background } from '../../../ui/prefabs/frames';
import { outlined } from '../../../ui/prefabs/texts';
import { shootStage, shootStatus } from './shootStage';

export default scorePage(
  'ActShootView',
  'spring_football',
  { board: [background('ui/bg/bg_spring_stadium'), shootStage], overBanner: [shootStatus] },
  startPanel({ at: [0, -110] }, outlined('attempts', '', { fontSize: 24, color: GOLD })),
);
