import { loadingBar } from '../../battle/view/hud/hudPrefabs';
import { node } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';
import { picture } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';

export default node(
  'BossBoxBarPanel',
  { size: [720, 1280] },
  node('stage', { size: [720, 1280] }, fill()),
  node('box', { at: [274, 557], scale: 0.7 }, picture('ui/task/treasure_chest')),
  outlined('boxCount', '0', { at: [306, 530], fontSize: 30 }),
  loadingBar('loading'),
);
