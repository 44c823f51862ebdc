import { node } from '../../../engine/prefab';
import { fill } from '../../../ui/prefabs/layouts';
import { loadingBar } from '../hud/hudPrefabs';

export default node(
  'BattleView',
  { size: [720, 1280] },
  node('stage', { size: [720, 1280] }, fill()),
  loadingBar('loading'),
);
