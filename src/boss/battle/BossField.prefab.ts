import { bossBar } from '../../battle/view/hud/hudPrefabs';
import { watchedField } from '../../battle/view/scene/watchedField';
import { comp, node, ref } from '../../engine/prefab';
import { BossDamageRelay } from './BossDamageRelay';

const relay = node('relay', comp(BossDamageRelay, { hud: ref('BossField') }));

export default watchedField('BossField', 'ui/bg/bg_boss_meadow', bossBar('BossField'), relay);
