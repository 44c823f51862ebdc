import { node } from '../../../engine/prefab';
import { fill } from '../../../ui/prefabs/layouts';
import { outlined } from '../../../ui/prefabs/texts';

export default node(
  'BattleView',
  { size: [720, 1280] },
  node('stage', { size: [720, 1280] }, fill()),
  node('loading', { size: [720, 1280] }, outlined('loadingText', '战斗加载中…', { fontSize: 30 })),
);
