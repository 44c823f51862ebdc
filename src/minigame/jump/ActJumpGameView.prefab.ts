import { landscape } from '../../ui/prefabs/frames';
import { startPanel } from '../panel/startPanel';
import { scorePage, scorePrizes } from '../score/scorePage';
import { jumpBoard } from './jumpBoard';

export default scorePage(
  'ActJumpGameView',
  'jump',
  { board: [landscape('lake'), jumpBoard({ scoreY: 60 })] },
  scorePrizes(),
  startPanel({ at: [0, -190] }),
);
