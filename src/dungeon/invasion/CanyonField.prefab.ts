import { director, fighters, layers, scenery } from '../../battle/view/scene/scenePrefabs';
import { ShakeComponent } from '../../battle/view/stage/ShakeComponent';
import { Prefab } from '../../engine/assets/Prefab';
import { asset, comp, node } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';

/** Higher than any screen. */
const GROUND_HEIGHT = 1740;

export default node(
  'CanyonField',
  { size: [720, 1280] },
  fill(),
  ...layers({ destinyPrefab: asset(Prefab, 'BattleCompanion') }),
  node('camera', comp(ShakeComponent), ...scenery('ui/bg/bg_abyss_meadow', GROUND_HEIGHT), ...fighters('CanyonField')),
  director('CanyonField'),
);
