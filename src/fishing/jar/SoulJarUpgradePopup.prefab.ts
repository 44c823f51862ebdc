import { node } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { costButton } from '../../ui/prefabs/buttons';
import { columnPopup } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { levelList, soulJar } from '../gear/jarPrefabs';

const WIDTH = 544;

export default columnPopup(
  'SoulJarUpgradePopup',
  '封魂罐升级',
  { width: 600, spacing: 16 },
  soulJar('jar', { size: [WIDTH, 180], scale: 0.5 }),
  costList('held'),
  node(
    'levelBox',
    { size: [WIDTH, 224] },
    plate('ui/common/panel'),
    levelList('levels', { at: [0, 100], size: [WIDTH - 32, 40] }),
  ),
  costButton('upBtn', '升 级', { color: 'green' }),
);
