import { Mask } from '../../../engine/components/Mask';
import { ScrollView } from '../../../engine/components/ScrollView';
import { comp, node, ref } from '../../../engine/prefab';
import { fill } from '../../../ui/prefabs/layouts';
import { bracketBoard } from './bracketPrefab';
import { finalRounds } from './bracketRounds';

export default node(
  'HighPVPFinalBracketView',
  { size: [720, 886] },
  fill(),
  node(
    'scroll',
    { size: [720, 886] },
    fill(),
    comp(ScrollView, { content: ref('content'), vertical: false }),
    node(
      'view',
      { size: [720, 886] },
      comp(Mask),
      fill(),
      node('content', { size: [1640, 886] }, bracketBoard('board', finalRounds, { hasChampion: true })),
    ),
  ),
);
